/** The families of the gallery. Each is read when it is opened. */
export const families = {
  // Each entry is a function, so nothing is imported until it is called. The result is a promise
  // of the stories object itself, taken from the module by its export name.
  buttons: () => import('./buttons').then((file) => file.buttons),
  inputs: () => import('./inputs').then((file) => file.inputs),
  forms: () => import('./forms').then((file) => file.forms),
  choices: () => import('./choices').then((file) => file.choices),
  alerts: () => import('./alerts').then((file) => file.alerts),
  loaders: () => import('./loaders').then((file) => file.loaders),
  headers: () => import('./headers').then((file) => file.headers),
  navigation: () => import('./navigation').then((file) => file.navigation),
  pictures: () => import('./pictures').then((file) => file.pictures),
  timers: () => import('./timers').then((file) => file.timers),
  display: () => import('./display').then((file) => file.display),
  // Importing this one builds all its sheets, work that is put off until someone opens it.
  icons: () => import('./icons').then((file) => file.icons),
  animations: () => import('./animations').then((file) => file.animations),
  products: () => import('./products').then((file) => file.products),
  productBlocks: () => import('./productBlocks').then((file) => file.productBlocks),
  sections: () => import('./sections').then((file) => file.sections),
  // A module is evaluated once, so opening a family again reuses the same stories.
  home: () => import('./home').then((file) => file.home),
  listing: () => import('./listing').then((file) => file.listing),
  search: () => import('./search').then((file) => file.search),
  addresses: () => import('./addresses').then((file) => file.addresses),
  signin: () => import('./signin').then((file) => file.signin),
  cart: () => import('./cart').then((file) => file.cart),
  claimSheets: () => import('./claimSheets').then((file) => file.claimSheets),
  payments: () => import('./payments').then((file) => file.payments),
};

/**
 * Follows the keys above, so a new entry there extends the type, and a name that is not listed
 * fails to compile.
 */
export type Family = keyof typeof families;
