// A service with an account has two forms. Its own file holds the stand-in and chooses; `x.real.ts` speaks to the vendor's
// package. Most packages throw when they are loaded without their native half, so the choice is a `require` behind a test
// of `process.env` in place, which the bundler drops with all that it leads to. `services/` says what is linked.

/** What the app may ask of a service: the stand-in's calls without the hooks through which tests play the vendor. */
export type Real<StandIn> = Omit<StandIn, `simulate${string}`>;
