export { InfoIcon } from './InfoIcon';
export { Tooltip } from './Tooltip';
