export { CheckComp } from './CheckComp';
export { RadioButton } from './RadioButton';
export { RadioButtonRN } from './RadioButtonRN';
export { Title } from './Title';
