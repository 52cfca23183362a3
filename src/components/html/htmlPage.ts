import { settings } from '@/config/settings';
import { parseAddress } from '@/platform/pageAddress';
import { INK, PAPER } from '@/utils/colors';

const LINK = 'link:';
/** A page that measures itself by its window would grow for ever. */
const TALLEST = 10_000;
/** Smaller changes are not worth a new layout. */
const TOLERANCE = 10;

/** Tells the app the height of the content, and every link that is tapped: the page itself follows none. */
const REPORTER = `
(function () {
  function tell(text) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  }
  function updateHeight() {
    if (document.body.scrollHeight) tell(String(document.body.scrollHeight));
  }
  addEventListener('DOMContentLoaded', function () {
    updateHeight();
    if (window.ResizeObserver) new ResizeObserver(updateHeight).observe(document.body);
  });
  addEventListener('load', updateHeight);
  addEventListener('resize', updateHeight);
  addEventListener('click', function (event) {
    setTimeout(updateHeight, 300);
    var link = event.target.closest('a[href], area[href]');
    if (!link) return;
    event.preventDefault();
    tell('${LINK}' + link.getAttribute('href'));
  }, true);
})();`;

/** Asked for as a printer's sheet, so that a slow font service holds back neither the text nor its height. */
const fontLinks = () =>
  `<link rel="preconnect" href="${settings.webFontsUrl}">` +
  `<link rel="stylesheet" media="print" onload="this.media='all'" href="${settings.webFontsUrl}css2?family=Lato:ital,wght@0,100;0,400;1,100&display=swap">`;

/** The whole page around a fragment of the server's. The script stands first: a tag that the fragment leaves open can't swallow it. */
export const parseHtml = (fragment: string | null | undefined, isGrey = false): string =>
  `<!DOCTYPE html><html lang="en"><head><meta charset="UTF-8"><meta http-equiv="X-UA-Compatible" content="IE=edge">` +
  `<meta name="viewport" content="width=device-width, initial-scale=1.0"><title>Document</title><script>${REPORTER}</script>${fontLinks()}` +
  `<style>body{display:flow-root;margin:0;padding:0 1rem;font:14px/20px Lato,sans-serif;color:${INK};overflow-wrap:break-word;` +
  `${isGrey ? `background-color:${PAPER}` : ''}}ul{margin-left:-1rem}img,video,iframe{max-width:100%}</style></head>` +
  `<body>${fragment ?? ''}</body></html>`;

/** The height after a message of the page: the one it had, unless the message names a clearly different one. */
export function heightAfter(message: string, height: number): number {
  const told = Math.min(parseInt(message, 10), TALLEST);
  return told > 0 && Math.abs(told - height) > TOLERANCE ? told : height;
}

/** The address that a message asks to open, if it is a web page's. */
export function linkIn(message: string): string | undefined {
  const address = message.startsWith(LINK) ? parseAddress(message.slice(LINK.length).trim()) : undefined;
  return address && ['http:', 'https:'].includes(address.protocol) ? address.href : undefined;
}
