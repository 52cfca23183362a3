export { AnimatedInputBox } from './AnimatedInputBox';
export { hidesCaret } from './caret';
export { InputBox } from './InputBox';
export { MultiLine } from './MultiLine';
export { ValueableInputBox } from './ValueableInputBox';
