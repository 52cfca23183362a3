/*
 * Renders the staff page as one HTML string, together with the script that runs its forms.
 * staffPage makes a section of each panel, with its table and a form for each action. The script
 * posts a form to its data-path and, after a success, fetches the page again and swaps in the new
 * main element. The output element stands outside main, so its message outlives the swap.
 */
import { escaped } from '../wording';
import type { Action, Cell, Field, Panel } from './panel';

/**
 * An object can only be a link here, as the other kinds of Cell are a string and a number.
 */
const written = (cell: Cell) => (typeof cell === 'object' ? `<a href="${escaped(cell.link)}" target="_blank">Open</a>` : escaped(cell));
/**
 * Serves header cells, data cells and options alike, so the texts of all three are escaped in one
 * place.
 */
const each = (tag: string, cells: Cell[]) => cells.map((cell) => `<${tag}>${written(cell)}</${tag}>`).join('');

/**
 * Calls rows at each rendering, so the table shows the state of that moment. Without rows the
 * header is left out too.
 */
function table({ columns, rows }: NonNullable<Panel['table']>) {
  const lines = rows().map((row) => `<tr>${each('td', row)}</tr>`);
  return lines.length ? `<table><tr>${each('th', columns)}</tr>${lines.join('')}</table>` : '<p>None.</p>';
}

/**
 * The id of the datalist contains the path, because two forms may have a field of the same name:
 * "key" of the remote configuration gives "staff/remoteConfig/set/key". A field with choices
 * becomes a select, which doesn't refer to that list.
 */
function field({ name, label, choices, suggestions }: Field, path: string) {
  const list = `${path}/${name}`;
  const input = choices ? `<select name="${name}">${each('option', choices())}</select>` : `<input name="${name}" list="${list}" autocomplete="off">`;
  return `<label>${escaped(label)}${input}</label>${suggestions ? `<datalist id="${list}">${each('option', suggestions())}</datalist>` : ''}`;
}

/**
 * The path is in data-path and not in action, because the script stops the browser's own
 * submission and finds the form again by this attribute after the swap.
 */
const form = (path: string, { button, fields = [] }: Action) =>
  `<form data-path="${path}">${fields.map((one) => field(one, path)).join('')}<button>${escaped(button)}</button></form>`;

const section = (id: string, panel: Panel) => `
<section id="${id}">
  <h2>${escaped(panel.title)}</h2>
  ${panel.note ? `<p>${escaped(panel.note)}</p>` : ''}
  ${panel.table ? table(panel.table) : ''}
  ${Object.entries(panel.actions ?? {})
    .map(([name, action]) => form(`staff/${id}/${name}`, action))
    .join('')}
</section>`;

/**
 * The output element becomes a bar at the bottom only while it has a text, so nothing covers the
 * page before the first answer.
 */
const STYLE = `
body { max-width: 760px; margin: 32px auto 96px; padding: 0 16px; font: 15px/1.5 system-ui, sans-serif; color: #1e1f20; background: #f7f5f5 }
section { margin: 20px 0; padding: 4px 20px 16px; border: 1px solid #e0e0e0; border-radius: 8px; background: white }
h2 { margin-bottom: 0; font-size: 18px }
p, th, label { color: #545454; font-size: 13px }
table { width: 100%; border-collapse: collapse }
th, td { padding: 6px 12px 6px 0; border-bottom: 1px solid #eee; text-align: left; overflow-wrap: anywhere }
form { display: flex; flex-wrap: wrap; align-items: end; gap: 8px; margin-top: 16px }
label { display: grid; flex: 1 1 160px }
input, select, button { box-sizing: border-box; min-width: 0; height: 36px; padding: 0 12px; border: 1px solid #bbb; border-radius: 6px; font: 15px system-ui; background: white }
button { border: 0; color: white; background: #1e1f20; cursor: pointer }
output:not(:empty) { position: fixed; inset: auto 0 0; padding: 14px; text-align: center; background: #d9f5e6 }
output.failed { background: #fde0e4 }`;

/** The addresses are relative, so that the page works under any path. */
const SCRIPT = `
const output = document.querySelector('output');
addEventListener('submit', async (event) => {
  event.preventDefault();
  const { target: form, submitter: button } = event;
  button.disabled = true;
  let answer = { message: 'The shop isn’t answering' };
  try {
    const body = JSON.stringify(Object.fromEntries(new FormData(form)));
    answer = await (await fetch(form.dataset.path, { method: 'POST', body })).json();
    if (answer.success) {
      const page = new DOMParser().parseFromString(await (await fetch('staff')).text(), 'text/html');
      document.querySelector('main').replaceWith(page.querySelector('main'));
      document.querySelector('[data-path="' + form.dataset.path + '"] button').focus();
    }
  } finally {
    button.disabled = false;
    output.className = answer.success ? '' : 'failed';
    output.textContent = answer.message || 'Done';
  }
});`;

/**
 * The script comes last because it looks up the output element as soon as it runs. It listens on
 * the window, so the forms of a swapped main work without being registered again.
 */
export const staffPage = (panels: Record<string, Panel>) => `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>RUVO demo shop</title>
<link rel="icon" href="data:,">
<style>${STYLE}</style>
<h1>RUVO demo shop</h1>
<p>What is changed here lasts until the shop stops. <a href="staff">Refresh</a></p>
<main>${Object.entries(panels)
  .map(([id, panel]) => section(id, panel))
  .join('')}</main>
<output></output>
<script>${SCRIPT}</script>
</html>`;
