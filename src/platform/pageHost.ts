/** The web host that the app was opened at; phones have none. */
export const pageHost: string | undefined = undefined;
