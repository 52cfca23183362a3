export { OfferBar } from './OfferBar';
export { useOfferBar } from './useOfferBar';
