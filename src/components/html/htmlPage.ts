import { settings } from '@/config/settings';
import { parseAddress } from '@/platform/pageAddress';
import { INK, PAPER } from '@/utils/colors';

const LINK = 'link:';
/** Without a limit, a page whose height depends on its window's would grow for ever. */
const TALLEST = 10_000;
/** Smaller changes of the height are ignored, as each causes a new layout. */
const TOLERANCE = 10;

/** Runs in the page. It sends the app the height of the content and the address of each tapped link, which the page itself doesn't open. */
const REPORTER = `
(function () {
  function send(text) {
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else parent.postMessage(text, '*');
  }
  function updateHeight() {
    if (document.body.scrollHeight) send(String(document.body.scrollHeight));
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
    send('${LINK}' + link.getAttribute('href'));
  }, true);
})();`;

/** Loaded with `media="print"`, so that a slow font service delays neither the text nor its height. */
const fontLinks = () =>
  `<link rel="preconnect" href="${settings.webFontsUrl}">` +
  `<link rel="stylesheet" media="print" onload="this.media='all'" href="${settings.webFontsUrl}css2?family=Lato:ital,wght@0,100;0,400;1,100&display=swap">`;

/** The whole page around the server's HTML. The script comes first, so that a tag left open in that HTML can't swallow it. */
export const parseHtml = (fragment: string | null | undefined, isGrey = false): string =>
  `<!DOCTYPE html><html lang="en"><head><meta charset="UTF-8"><meta http-equiv="X-UA-Compatible" content="IE=edge">` +
  `<meta name="viewport" content="width=device-width, initial-scale=1.0"><title>Document</title><script>${REPORTER}</script>${fontLinks()}` +
  `<style>body{display:flow-root;margin:0;padding:0 1rem;font:14px/20px Lato,sans-serif;color:${INK};overflow-wrap:break-word;` +
  `${isGrey ? `background-color:${PAPER}` : ''}}ul{margin-left:-1rem}img,video,iframe{max-width:100%}</style></head>` +
  `<body>${fragment ?? ''}</body></html>`;

/** The box's height after a message from the page. It changes only if the message holds a clearly different one. */
export function heightAfter(message: string, height: number): number {
  const reported = Math.min(parseInt(message, 10), TALLEST);
  return reported > 0 && Math.abs(reported - height) > TOLERANCE ? reported : height;
}

/** The address in a message, if it is that of a web page to open. */
export function linkIn(message: string): string | undefined {
  const address = message.startsWith(LINK) ? parseAddress(message.slice(LINK.length).trim()) : undefined;
  return address && ['http:', 'https:'].includes(address.protocol) ? address.href : undefined;
}
