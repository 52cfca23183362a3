let underWay = 0;

/** Whether the shopper is signing in on this tab now, which a reload would interrupt. */
export const isSigningIn = () => underWay > 0;

/** Returns the function that ends it. */
export function beginSignIn(): () => void {
  underWay++;
  return () => void underWay--;
}
