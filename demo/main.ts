import { shopServer, ok, type Routes } from './http';
import { shopperRoutes } from './routes/shoppers';
import { testRoutes } from './routes/testing';
import { createKnownShopper } from './shoppers/known';

const port = Number(process.env.DEMO_PORT ?? 4100);

const routes: Routes = {
  'GET v2/appKeys': () => ok({}),
  ...shopperRoutes,
  ...(process.env.DEMO_TEST === '1' ? testRoutes : {}),
};

createKnownShopper('9999999999', 'asha@example.com');

shopServer(routes, process.env.DEMO_APP).listen(port, () =>
  console.log(`The demo shop answers at http://localhost:${port}/`),
);
