/**
 * Builds the coupon's backdrop as an SVG string: twelve wedges fan out from the point (160, 118)
 * over a gradient.
 */
const rays = Array.from({ length: 12 }, (_, ray) => {
  // Ray 1 spans 22.5 to 37.5 degrees, so the gaps are as wide as the rays.
  const [from, to] = [ray * 30 - 7.5, ray * 30 + 7.5].map((angle) => (angle * Math.PI) / 180);
  // The farthest corner is about 324 away, so a length of 420 carries each ray past the edge.
  return `M160 118L${160 + 420 * Math.cos(from)} ${118 + 420 * Math.sin(from)}L${160 + 420 * Math.cos(to)} ${118 + 420 * Math.sin(to)}z`;
}).join('');

/** Pale rays on pink, stretched to the size of the coupon. */
export const couponBackground = `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="400" viewBox="0 0 320 400" preserveAspectRatio="none">
<defs><linearGradient id="a" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#FFE3E9"/><stop offset=".7" stop-color="#FFF8F9"/></linearGradient></defs>
<path d="M0 0H320V400H0z" fill="url(#a)"/><path d="${rays}" fill="white" fill-opacity=".45"/></svg>`;
