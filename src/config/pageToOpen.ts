let pageToOpen = '';

/** The route to open after the sign-in, when she had to sign in first. Else empty. */
export const getPageToOpen = () => pageToOpen;
export const setPageToOpen = (route: string) => {
  pageToOpen = route;
};
