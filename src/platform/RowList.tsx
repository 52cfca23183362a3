export { RowList, type ListedRow, type RowListHandle, type RowListProps } from './FlashRows';
