import type { Routes } from './http';
import { catalogueRoutes } from './routes/catalogue';
import { contentRoutes } from './routes/content';
import { reviewRoutes } from './routes/reviews';
import { searchRoutes } from './routes/search';
import { shopperRoutes } from './routes/shoppers';
import { staffRoutes } from './staff';

/** All routes of the shop: for both of the app's backends, the upload server, remote configuration and the support desk. */
export const shopRoutes: Routes = {
  ...catalogueRoutes,
  ...searchRoutes,
  ...reviewRoutes,
  ...contentRoutes,
  ...shopperRoutes,
  ...staffRoutes,
};
