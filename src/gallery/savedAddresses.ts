import type { UserAddress } from '@/records';

// In a file of its own: if one family imported another's file, that would no longer be loaded on demand.
const ASHA = { first_name: 'Asha', last_name: 'Rao', country: 'India', country_code: '+91', phone: '9876543210' };
export const SAVED: UserAddress[] = [
  { ...ASHA, id: 1, address1: '12 Lake View', address2: '100 Feet Road', city: 'Bengaluru', province: 'Karnataka', zipcode: '560038' },
  { ...ASHA, id: 2, address1: 'Flat 4, Sea Breeze', address2: 'Linking Road', city: 'Mumbai', province: 'Maharashtra', zip: '400050' },
];
