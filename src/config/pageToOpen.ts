let pageToOpen = '';

/** The route that a shopper wanted when a sign-in came between; opened after it. Empty when there is none. */
export const getPageToOpen = () => pageToOpen;
export const setPageToOpen = (route: string) => {
  pageToOpen = route;
};
