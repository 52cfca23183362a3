export { BulletScreen } from './BulletScreen';
export { RefreshFormScreen } from './RefreshFormScreen';
export { RegisterWarrantyScreen } from './RegisterWarrantyScreen';
export { ReplaceAndExchangeScreen } from './ReplaceAndExchangeScreen';
export { ReplateFormScreen } from './ReplateFormScreen';
export { ReturnInitiated, WarrantySuccess } from './results';
export { ReturnConfirmationScreen } from './ReturnConfirmationScreen';
export { WarrantyWebViewScreen } from './WarrantyWebViewScreen';
