export { SearchComponentDisplay } from './SearchComponentDisplay';
