import type { Routes } from '../http';
import { cartRoutes } from './cart';
import { claimRoutes } from './claims';
import { couponRoutes } from './coupons';
import { gatewayRoutes } from './gateways';
import { inboxRoutes } from './inbox';
import { loyaltyRoutes } from './loyalty';
import { orderRoutes } from './orders';
import { paymentRoutes } from './payments';
import { profileRoutes } from './profile';
import { signInRoutes } from './signin';
import { supportRoutes } from './support';
import { uploadRoutes } from './uploads';
import { walletRoutes } from './wallet';
import { wishlistRoutes } from './wishlist';

/** All routes about shoppers and what belongs to them. */
export const shopperRoutes: Routes = {
  ...signInRoutes,
  ...profileRoutes,
  ...cartRoutes,
  ...wishlistRoutes,
  ...couponRoutes,
  ...paymentRoutes,
  ...gatewayRoutes,
  ...orderRoutes,
  ...claimRoutes,
  ...supportRoutes,
  ...walletRoutes,
  ...loyaltyRoutes,
  ...uploadRoutes,
  ...inboxRoutes,
};
