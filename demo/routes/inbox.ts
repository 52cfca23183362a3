import { ok, refuse, type Routes } from '../http';
import { collect } from '../shoppers/inbox';

export const inboxRoutes: Routes = {
  /** The app's stand-ins for campaigns and push messages load here what was sent on the shop's own page. */
  'GET demo/inbox': ({ query }) => (query.visitor ? ok(collect(query.visitor)) : refuse('Who is asking?')),
};
