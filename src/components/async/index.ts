export { ListEnd, type ListEndProps } from './ListEnd';
export { ScreenNotice } from './ScreenNotice';
export { useAction, type Action } from './useAction';
export { useLoaded, type Loaded } from './useLoaded';
export { useNewest } from './useNewest';
export { useOptional } from './useOptional';
export { usePagedList } from './usePagedList';
export { useRetries } from './useRetries';
export { useCode } from './useCode';
