export { ISD_COUNTRIES, type IsdCountry } from './countries';
export { CountrySheet } from './CountrySheet';
export { IsdModal } from './IsdModal';
