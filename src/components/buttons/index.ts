export { BlackButtonCustom } from './BlackButtonCustom';
export { GenericButton, type GenericButtonProps } from './GenericButton';
export { IconButton } from './IconButton';
export { PressableFace, type FaceBackground } from './PressableFace';
export { ShiningButton } from './ShiningButton';
export { SupportButton } from './SupportButton';
export { TransButton } from './TransButton';
