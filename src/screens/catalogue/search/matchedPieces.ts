type Piece = { piece: string; isMatch: boolean };

/** Splits a name around each occurrence of the text, in capitals or not. */
export function matchedPieces(name: string, text: string): Piece[] {
  const literal = text.trim().replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  if (!literal) return [{ piece: name, isMatch: false }];
  return name
    .split(new RegExp(`(${literal})`, 'gi'))
    .map((piece, index) => ({ piece, isMatch: index % 2 === 1 }))
    .filter(({ piece }) => piece);
}
