/*
 * Starts the demo shop, with one known shopper created before it begins to listen.
 */
import { testRoutes } from './routes/testing';
import { shopServer } from './server';
import { shopRoutes } from './shop';
import { createKnownShopper } from './shoppers/known';

const port = Number(process.env.DEMO_PORT ?? 4100);
/**
 * Test routes are spread last, so they win over shop routes with the same key.
 */
const routes = process.env.DEMO_TEST === '1' ? { ...shopRoutes, ...testRoutes } : shopRoutes;

createKnownShopper('9999999999', 'asha@example.com');

shopServer(routes, process.env.DEMO_APP).listen(port, () => console.log(`The demo shop answers at http://localhost:${port}/`));
