export { CollectionHeader } from './CollectionHeader';
export { CountedIcon } from './CountedIcon';
export { HeaderButton } from './HeaderButton';
export { NewHeader, type NewHeaderProps } from './NewHeader';
export { SimpleHeader } from './SimpleHeader';
export { TopTabBar } from './TopTabBar';
