export { SearchComponentDisplay, type SearchComponentDisplayProps } from './SearchComponentDisplay';
