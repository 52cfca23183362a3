/**
 * Draws gold coins as one SVG: each lying coin is a side wall with its top ellipse painted over
 * it, filled from the `edge` gradient that coinHeap defines around the stacks.
 */
const lying = (x: number, y: number) =>
  `<path d="M${x - 58} ${y}v14a58 19 0 0 0 116 0v-14z" fill="url(#edge)" stroke="#A87A2C"/>` +
  `<ellipse cx="${x}" cy="${y}" rx="58" ry="19" fill="#FBDF9B" stroke="#CBA05A"/><ellipse cx="${x}" cy="${y}" rx="44" ry="13" fill="none" stroke="#E2B964" stroke-width="2"/>`;

/**
 * Goes from the foot up so that each coin covers the one below; the remainder shifts them sideways
 * by -3, 2, 0, -2 and so on.
 */
const stack = (x: number, foot: number, count: number) =>
  Array.from({ length: count }, (_, at) => lying(x + ((at * 5) % 7) - 3, foot - at * 15)).join('');

/** Stacks of gold coins on a transparent background, for a jackpot that pays in coins. */
export const coinHeap = () =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="320" viewBox="0 0 320 320">` +
  `<linearGradient id="edge"><stop stop-color="#C4923C"/><stop offset=".35" stop-color="#FFEDB8"/><stop offset="1" stop-color="#B98432"/></linearGradient>` +
  `${stack(176, 222, 11)}${stack(248, 262, 6)}${stack(76, 252, 4)}` +
  `<circle cx="146" cy="250" r="60" fill="#CBA05A"/><circle cx="146" cy="250" r="54" fill="#F7D17E"/>` +
  `<circle cx="146" cy="250" r="44" fill="none" stroke="#FFF0C2" stroke-width="3"/>` +
  `<path d="M146 218l9 22 24 2-18 15 6 23-21-13-21 13 6-23-18-15 24-2z" fill="#B98432"/></svg>`;
