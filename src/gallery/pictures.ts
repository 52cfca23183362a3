/** A sample picture of any size that needs no server: a gem on a coloured background. */
export function samplePicture(width: number, height: number, tint = '#FBE3E8'): string {
  const gem = Math.min(width, height) / 3;
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${tint}"/>` +
    `<g transform="translate(${width / 2} ${height / 2}) scale(${gem / 20})" fill="none" stroke="#C4496A" stroke-width="1.4" stroke-linejoin="round"><path d="M-10-5L-6-11H6L10-5L0 10ZM-10-5H10M-4-5L0 10L4-5L0-11Z"/></g></svg>`;
  return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}

export const BROKEN_PICTURE = 'data:image/png;base64,AAAA';
