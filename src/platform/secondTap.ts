// Only for the browser, which counts the clicks of a double tap.

function drop(event: MouseEvent): void {
  if (event.detail < 2) return;
  event.stopPropagation();
  event.preventDefault();
}

/** Phones take quick taps on two neighbouring tabs for a double tap, so tab bars get every tap. */
function dropBesideTabs(event: MouseEvent): void {
  if (!(event.target as Element).closest('[role=tablist]')) drop(event);
}

/** If the first tap of a double tap opens or closes a modal, the second must press nothing. Call it when the modal opens and when it closes. */
export const dropSecondTap = () => addEventListener('click', drop, { capture: true, once: true });

/** If the first tap of a double tap brings another screen to the top, the second must not press what is there. Call it when the screen changes. */
export const dropSecondTapOnScreen = () => addEventListener('click', dropBesideTabs, { capture: true, once: true });
