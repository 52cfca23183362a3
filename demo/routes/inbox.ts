import { ok, refuse, type Routes } from '../http';
import { collect } from '../shoppers/inbox';

export const inboxRoutes: Routes = {
  /** Where the app's stand-ins for campaigns and push messages fetch what the shop's own page has sent. */
  'GET demo/inbox': ({ query }) => (query.visitor ? ok(collect(query.visitor)) : refuse('Who is asking?')),
};
