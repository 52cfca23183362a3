/*
 * Gives each animation a loader function that imports its JSON on demand, so importing this module
 * loads none of them. The same loaders are offered in the `animations` map and as named exports.
 */
import type { AnimationDocument } from '@/platform/animationDocument';

/**
 * Returns a function and does not start the import itself. The cast is not a check: the JSON's
 * shape is taken on trust at this point, and the test beside it examines the files.
 */
const load = (file: () => Promise<{ default: object }>) => () => file().then(({ default: document }) => document as AnimationDocument);

/** The app's own animations, made by scripts/animations. Each is loaded when it first plays: pass it to `Animation` as it is. */
export const animations = {
  LoaderAnimation: load(() => import('./loader.json')),
  PageLoadAnimation: load(() => import('./pageLoad.json')),
  CelebrationAnimation: load(() => import('./celebration.json')),
  SuccessAnimation: load(() => import('./success.json')),
  KeyAnimation: load(() => import('./key.json')),
  CouponStarsAnimation: load(() => import('./couponStars.json')),
  HomeTabAnimation: load(() => import('./homeTab.json')),
  ValentinesTabAnimation: load(() => import('./valentinesTab.json')),
  RakhiTabAnimation: load(() => import('./rakhiTab.json')),
  DiwaliTabAnimation: load(() => import('./diwaliTab.json')),
  GiftsTabAnimation: load(() => import('./giftsTab.json')),
  OffersTabAnimation: load(() => import('./offersTab.json')),
  ProfileTabAnimation: load(() => import('./profileTab.json')),
  StoresTabAnimation: load(() => import('./storesTab.json')),
};

/**
 * A new animation has to be added here as well as to the map, or it can't be imported by name.
 */
export const {
  LoaderAnimation,
  PageLoadAnimation,
  CelebrationAnimation,
  SuccessAnimation,
  KeyAnimation,
  CouponStarsAnimation,
  HomeTabAnimation,
  ValentinesTabAnimation,
  RakhiTabAnimation,
  DiwaliTabAnimation,
  GiftsTabAnimation,
  OffersTabAnimation,
  ProfileTabAnimation,
  StoresTabAnimation,
} = animations;
