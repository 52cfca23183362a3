export { CheckComp } from './CheckComp';
export { RadioButton } from './RadioButton';
export { RadioButtonRN } from './RadioButtonRN';
export { SwitchComp } from './SwitchComp';
export { Title } from './Title';
