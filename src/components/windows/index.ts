export { BottomSheet } from './BottomSheet';
export { ModalWindow } from './ModalWindow';
