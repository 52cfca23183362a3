export { CopyCodeComp } from './CopyCodeComp';
export { EmptyBlock } from './EmptyBlock';
export { emptyPictures } from './emptyPictures';
export { PriceBlock } from './PriceBlock';
export { SectionTitle } from './SectionTitle';
