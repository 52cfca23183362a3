export { DropdownComponent } from './DropdownComponent';
