type Piece = { piece: string; isMatch: boolean };

/** Cuts a name at every place that holds the text, in capitals or not. */
export function matchedPieces(name: string, text: string): Piece[] {
  const literal = text.trim().replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  if (!literal) return [{ piece: name, isMatch: false }];
  return name
    .split(new RegExp(`(${literal})`, 'gi'))
    .map((piece, index) => ({ piece, isMatch: index % 2 === 1 }))
    .filter(({ piece }) => piece);
}
