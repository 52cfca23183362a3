import { harmlessButton, type DialogButton } from './dialogButtons';

const LOOK = `
.ruvo-dialog { width: min(320px, 86vw); padding: 0; border: 0; border-radius: 14px; color: #1E1F20; background: white; font: 15px/21px reg, sans-serif; box-shadow: 0 12px 40px #0003; overflow: hidden; }
.ruvo-dialog::backdrop { background: #0008; }
.ruvo-dialog[open], .ruvo-dialog[open]::backdrop { animation: ruvo-dialog 160ms ease-out; }
.ruvo-dialog h2 { margin: 22px 22px 6px; font: 18px/24px demi, sans-serif; }
.ruvo-dialog p { margin: 0 22px 20px; color: #545454; white-space: pre-line; }
.ruvo-dialog style + p { margin-top: 22px; }
.ruvo-dialog div { display: flex; border-top: 1px solid #EDEDED; }
.ruvo-dialog button { flex: 1; min-height: 48px; padding: 12px; border: 0; background: none; color: #D6486A; font: 15px/20px demi, sans-serif; cursor: pointer; }
.ruvo-dialog button + button { border-left: 1px solid #EDEDED; }
.ruvo-dialog button.cancel { color: #545454; }
.ruvo-dialog button:active { background: #F6F6F6; }
.ruvo-dialog button:focus-visible { outline: 2px solid #1E1F20; outline-offset: -4px; border-radius: 10px; }
@keyframes ruvo-dialog { from { opacity: 0 } }
`;

function element(tag: string, text: string, parent: Element): HTMLElement {
  const made = document.createElement(tag);
  made.textContent = text;
  parent.append(made);
  return made;
}

/**
 * The browser's own alert would block the page, so this shows a modal `dialog` element, which is above everything else. It gets one
 * answer: a phone's Back button closes such an element without any of its buttons, which counts as the harmless one.
 */
export function showDialog(title: string, message: string, buttons: DialogButton[], cancelable = false): void {
  const dialog = document.createElement('dialog');
  dialog.className = 'ruvo-dialog';
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || message);
  element('style', LOOK, dialog);
  if (title) element('h2', title, dialog);
  if (message) element('p', message, dialog);
  const row = element('div', '', dialog);
  let isAnswered = false;
  const answer = (button: DialogButton) => {
    if (isAnswered) return;
    isAnswered = true;
    dialog.close();
    dialog.remove();
    button.onPress?.();
  };
  // Neither the buttons nor the backdrop take the second tap of a double tap, as the first may have opened the dialog.
  for (const button of buttons) {
    const { text, isCancel } = button;
    const shown = element('button', text, row);
    if (isCancel && buttons.length > 1) shown.className = 'cancel';
    shown.addEventListener('click', ({ detail }) => detail < 2 && answer(button));
  }
  dialog.addEventListener('close', () => {
    if (isAnswered) return;
    const button = harmlessButton(buttons);
    if (button) answer(button);
    else dialog.showModal();
  });
  // The target of a press on the backdrop is the dialog itself.
  if (cancelable) dialog.addEventListener('click', ({ target, detail }) => target === dialog && detail < 2 && dialog.close());
  // Handles Escape itself: browsers close a dialog at the second press even if `cancel` is prevented, and open sheets listen for the key too.
  const holdEscape = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    event.stopPropagation();
    if (cancelable && event.type === 'keyup') dialog.close();
  };
  dialog.addEventListener('keydown', holdEscape);
  dialog.addEventListener('keyup', holdEscape);
  document.body.append(dialog);
  dialog.showModal();
}
