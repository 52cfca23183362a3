// A service that needs an account has two versions: `x.ts` holds a stand-in, and `x.real.ts` uses the vendor's package. `x.ts`
// also chooses between them. Most packages throw if they are loaded without their native module, so the real version is loaded
// by a `require` after a check of `process.env`. If that is false, the bundler leaves out the version with its package.
// `services/` decides which native modules a build includes.

/** What the app may use of a service: the stand-in without the `simulate…` functions, with which tests take the vendor's part. */
export type Real<StandIn> = Omit<StandIn, `simulate${string}`>;
