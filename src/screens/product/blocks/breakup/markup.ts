/** Splits a cell of the price breakup into its text and its tooltip, which is between `<i>` tags. Anything after that is dropped. */
export function getCleanTextAndTooltip(text: unknown, isSubtitle = false): { shown: string; tooltip: string } {
  if (!text || typeof text !== 'string') return { shown: isSubtitle ? '' : '-', tooltip: '' };
  const pair = /^(.*?)<i>(.*?)<\/i>/m.exec(text);
  return pair ? { shown: pair[1].trim() || '-', tooltip: pair[2].trim() } : { shown: text, tooltip: '' };
}

export type Piece = { text: string; isBold: boolean; isStruck: boolean } | { tooltip: string };

/** Splits a cell of the plain table at its tags. Unlike those of `getFormatedText`, these need no spaces around them and may overlap. */
export function piecesOfCell(text: unknown): Piece[] {
  if (typeof text !== 'string') return [];
  const pieces: Piece[] = [];
  let isBold = false;
  let isStruck = false;
  let tooltip: string | null = null;
  for (const part of text.split(/(<\/?(?:b|strike|i)>)/).filter(Boolean)) {
    if (part === '<b>' || part === '</b>') isBold = part === '<b>';
    else if (part === '<strike>' || part === '</strike>') isStruck = part === '<strike>';
    else if (part === '<i>') tooltip = '';
    else if (part === '</i>') {
      // A tooltip without a text would describe the membership instead.
      if (tooltip) pieces.push({ tooltip });
      tooltip = null;
    } else if (tooltip !== null) tooltip += part;
    else pieces.push({ text: part, isBold, isStruck });
  }
  return pieces;
}
