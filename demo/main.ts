import { shopServer, type Routes } from './http';
import { catalogueRoutes } from './routes/catalogue';
import { contentRoutes } from './routes/content';
import { reviewRoutes } from './routes/reviews';
import { searchRoutes } from './routes/search';
import { shopperRoutes } from './routes/shoppers';
import { testRoutes } from './routes/testing';
import { createKnownShopper } from './shoppers/known';
import { staffRoutes } from './staff';

const port = Number(process.env.DEMO_PORT ?? 4100);

const routes: Routes = {
  ...catalogueRoutes,
  ...searchRoutes,
  ...reviewRoutes,
  ...contentRoutes,
  ...shopperRoutes,
  ...staffRoutes,
  ...(process.env.DEMO_TEST === '1' ? testRoutes : {}),
};

createKnownShopper('9999999999', 'asha@example.com');

shopServer(routes, process.env.DEMO_APP).listen(port, () =>
  console.log(`The demo shop answers at http://localhost:${port}/`),
);
