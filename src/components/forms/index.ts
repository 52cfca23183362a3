export { FormField } from './FormField';
export { FormPage } from './FormPage';
export { noFieldErrors, useField, useForm, type Errors, type Fields, type Form } from './useForm';
