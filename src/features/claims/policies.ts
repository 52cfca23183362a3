import { settings } from '@/config/settings';

const OWN_PAGE = ['Replating', 'Return', 'Exchange', 'Replacement'];

/** Any other kind of claim uses the warranty's page. */
export const policyUrl = (mode: string): string =>
  `${settings.supportUrl}pages/${OWN_PAGE.includes(mode) ? mode.toLowerCase() : 'warranty'}-info-graph.html`;
