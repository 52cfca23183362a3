/*
 * Requests the login banner through the route table and checks that its first `href` is a `data:`
 * URI.
 */
import type { Call } from '../http';
import { contentRoutes } from '../routes/content';

test('a banner that is requested as SVG contains its photo', async () => {
  const answer = await contentRoutes['GET pictures/*']!({ rest: 'app/login-banner.svg', query: {} } as Call);
  expect(JSON.stringify(answer).match(/href=\\"(\w+):/)?.[1]).toBe('data');
});
