export { default as DynamicSectionPage } from './DynamicSectionPage';
export { default as GiftsScreen } from './GiftsScreen';
