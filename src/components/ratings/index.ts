export { EdtiableRatings } from './EdtiableRatings';
