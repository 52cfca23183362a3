import { line } from '../shapes';
import { exact } from './boxes';
import { featureIcon } from './featureIcon';

/** A share sign that menus show for referrals; the menu family has a person under the same name. */
export const Menu_Referral = featureIcon({
  box: exact,
  tint: 'clr',
  picture: {
    width: 19,
    height: 21,
    viewBox: '0 0 85 38',
    body: line(
      'M54 7a5 5 0 1 1-10 0 5 5 0 0 1 10 0ZM41 19a5 5 0 1 1-10 0 5 5 0 0 1 10 0ZM54 31a5 5 0 1 1-10 0 5 5 0 0 1 10 0ZM40.3 16.5l4.4-6.9M40.3 21.5l4.4 6.9',
      2,
    ),
  },
});
