/*
 * Builds the help centre, the ticket form and the chat as complete HTML strings, with their styles
 * and scripts inline. Each hands its own parts to `page`, which wraps them in the common frame.
 * The questions come from `FAQ`: the help centre shows them as markup, while the chat carries the
 * articles as JSON and picks an answer in the browser. There, an exact title wins outright;
 * otherwise the article whose matching keywords have the most letters in total wins, and a total
 * of 0 gives the fallback text. Only the ticket form sends what the visitor typed to a server.
 */
import { LATO } from './articles';
import { FAQ } from './faq';

/**
 * `flow-root` keeps the margins of the content inside the body, so they count in the height that
 * the help centre reports. These rules come before the page's own, so a page can replace them with
 * an equal selector, as the chat does with `display:flex` on the body.
 */
const LOOK = `${LATO}*{box-sizing:border-box}body{display:flow-root;margin:0;font:15px/1.5 Lato,system-ui,sans-serif;color:#25282b}
main{max-width:36em;margin:0 auto;padding:12px 20px 24px}h1{margin:8px 0;font-size:19px}
input,textarea,button{font:inherit}input,textarea{width:100%;padding:10px 12px;border:1px solid #ccc;border-radius:8px}
.button{display:inline-block;padding:10px 18px;border:0;border-radius:8px;background:#d6486a;color:white;font-weight:600;text-decoration:none;cursor:pointer}
ul{padding-left:20px}`;

/**
 * Inserts its arguments as they are, so `title` and `body` must be ready HTML, and `script` must
 * not contain a closing script tag, which would end it early. That is why the chat writes each "<"
 * of its JSON as an escape. The script stands at the end of the body because it looks up elements
 * at once, and they must exist by then.
 */
const page = (title: string, look: string, body: string, script: string) =>
  `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">` +
  `<title>${title}</title><style>${LOOK}${look}</style><body>${body}<script>${script}</script></body></html>`;

/**
 * Built once, when the module loads. `detail` goes in as HTML, so it can hold paragraphs and
 * lists. The shared name "answer" lets the browser keep just one answer open at a time, across all
 * sections. The search works on this structure: it hides each `details` that lacks one of the
 * typed words, even if closed, and then each section with nothing left. An empty search shows
 * everything, since every text includes "".
 */
const QUESTIONS = FAQ.map(
  ({ name, articles }) =>
    `<section><h2>${name}</h2>${articles.map(({ title, detail }) => `<details name="answer"><summary>${title}</summary>${detail}</details>`).join('')}</section>`,
).join('');

/** All questions, with a search. `ticketLink` is for the desk's web site; the app has its own button for tickets above the page. */
export const helpCentre = (ticketLink?: string) =>
  page(
    'Help centre',
    `h2{margin:22px 0 2px;font-size:12px;letter-spacing:.08em;text-transform:uppercase;color:#b8395a}details{border-bottom:1px solid #eee;color:#545454}
summary{display:flex;justify-content:space-between;gap:12px;padding:12px 0;color:#25282b;cursor:pointer;list-style:none}summary::-webkit-details-marker{display:none}
summary::after{content:'+';color:#979797}[open] summary{font-weight:600}[open] summary::after{content:'−'}details p{margin:0 0 12px}`,
    `<main><h1>Frequently asked questions</h1><input type="search" aria-label="Search the questions" placeholder="Search, like “refund”">${QUESTIONS}` +
      `<p id="none" hidden>No answer holds these words.</p>${ticketLink ? `<p><a class="button" href="${ticketLink}">New support ticket</a></p>` : ''}</main>`,
    `const all = (selector, within = document) => [...within.querySelectorAll(selector)];
document.querySelector('input').oninput = ({ target }) => {
  const words = target.value.toLowerCase().split(' ');
  for (const answer of all('details')) answer.hidden = !words.every((word) => answer.textContent.toLowerCase().includes(word));
  for (const section of all('section')) section.hidden = all('details', section).every(({ hidden }) => hidden);
  document.getElementById('none').hidden = all('section').some(({ hidden }) => !hidden);
};
// The app can't measure a page inside a frame, so the page reports its height.
const reportHeight = () => (window.ReactNativeWebView ?? parent).postMessage(String(document.body.scrollHeight), '*');
new ResizeObserver(reportHeight).observe(document.body);
addEventListener('resize', reportHeight);`,
  );

/**
 * `action` is the address that the script posts to; `JSON.stringify` turns it into a quoted
 * literal for the script. The fields travel as JSON text under their input names. Only a
 * `ticket_id` in the answer counts as success and hides the form. A failed connection or an
 * unreadable answer becomes `{}`, which leads to the general message, and the form stays with what
 * was typed. The button is disabled while the request runs, so a second click can't send another
 * ticket.
 */
export const ticketForm = (action: string) =>
  page(
    'New support ticket',
    'label{display:block;margin:14px 0}',
    `<main><h1>New support ticket</h1><form><label>Your e-mail<input name="email_id" type="email" required></label>` +
      `<label>Subject<input name="title" required maxlength="100"></label>` +
      `<label>What happened?<textarea name="ticket_details" rows="7" required minlength="5"></textarea></label>` +
      `<button class="button">Submit</button></form><p role="status"></p></main>`,
    `const [form, button, status] = ['form', 'button', '[role=status]'].map((selector) => document.querySelector(selector));
form.onsubmit = async (event) => {
  event.preventDefault();
  button.disabled = true;
  const body = JSON.stringify(Object.fromEntries(new FormData(form)));
  const answer = await fetch(${JSON.stringify(action)}, { method: 'POST', body }).then((response) => response.json()).catch(() => ({}));
  form.hidden = !!answer.ticket_id;
  button.disabled = false;
  status.textContent = answer.ticket_id ? 'Thank you. Your ticket has the number ' + answer.ticket_id + '.' : answer.message || 'It couldn’t be sent. Please try again.';
};`,
  );

/** A chat bot that answers with the article whose keywords match best. */
export const chatPage = () =>
  page(
    'Chat with RUVO',
    `body{display:flex;flex-direction:column;height:100vh}header{padding:10px 70px 10px 20px;border-bottom:1px solid #eee}header h1{margin:0;font-size:17px}
small{color:#757575}[role=log]{flex:1;display:flex;flex-direction:column;align-items:flex-start;gap:10px;overflow:auto;padding:16px;background:#f6f6f6}
[role=log]>div{max-width:86%;padding:10px 14px;border-radius:14px;background:white;overflow-wrap:anywhere}[role=log] p,[role=log] ul{margin:4px 0}
[role=log]>.own{align-self:flex-end;background:#ffdde4}nav{display:flex;flex-wrap:wrap;gap:8px;padding:12px 16px 0}
nav button{padding:6px 12px;border:1px solid #d6486a;border-radius:18px;background:white;color:#b8395a;font-size:13px;cursor:pointer}
form{display:flex;gap:8px;padding:12px 16px}`,
    `<header><h1>RUVO Assistant</h1><small>A bot that knows our help centre</small></header><div role="log"></div>` +
      `<nav>${FAQ.slice(0, 4)
        .map(({ articles: [{ title }] }) => `<button>${title}</button>`)
        .join('')}</nav>` +
      `<form><input aria-label="Your message" placeholder="Type your question" autocomplete="off"><button class="button">Send</button></form>`,
    `const articles = ${JSON.stringify(FAQ.flatMap(({ articles }) => articles)).replaceAll('<', '\\u003c')};
const [log, form, input] = ['[role=log]', 'form', 'input'].map((selector) => document.querySelector(selector));
function say(bubble) {
  log.append(Object.assign(document.createElement('div'), bubble));
  log.scrollTop = log.scrollHeight;
}
function ask(question) {
  const typed = question.toLowerCase().split(/\\W+/);
  const fit = ({ title, words }) => (title === question ? Infinity : words.filter((word) => typed.some((one) => one.startsWith(word))).join('').length);
  const best = articles.reduce((one, other) => (fit(other) > fit(one) ? other : one));
  say({ className: 'own', textContent: question });
  say({ innerHTML: fit(best) ? best.detail : 'I have no answer to that. For a person, close this chat and choose <b>Create Support Ticket</b> or <b>Call</b>.' });
}
document.querySelector('nav').onclick = ({ target }) => target.matches('button') && ask(target.textContent);
form.onsubmit = (event) => {
  event.preventDefault();
  if (input.value.trim()) ask(input.value.trim());
  input.value = '';
};
say({ textContent: 'Hello! Ask me about orders, returns, payments, coins or the care of your jewellery.' });`,
  );
