export { AnimatedInputBox } from './AnimatedInputBox';
export { hidesCaret } from './caret';
export { InputBox, type InputBoxProps } from './InputBox';
export { MultiLine } from './MultiLine';
export { ValueableInputBox } from './ValueableInputBox';
