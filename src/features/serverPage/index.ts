export { PageScroll } from './PageScroll';
export { handleDynamicContentState, NO_PAGE, pageOf, type ServerPage } from './serverPage';
export { useScrolledPage } from './useScrolledPage';
