import type { ReactNode } from 'react';
import { Text } from 'react-native';

/**
 * Turns a server's text with tags into the children of one text element: "Up to <b> 100% </b> off" has its 100% in
 * demi-bold. Each tag needs spaces around it. Text after a tag that is never closed is left out.
 */
export function getFormatedText(text: unknown = '', boldFont: 'demi' | 'bold' = 'demi'): ReactNode[] | '' {
  if (typeof text !== 'string') return '';
  const pieces: ReactNode[] = [];
  let run: string | null = null;
  for (const word of text.split(' ')) {
    if (run === null) {
      if (word.includes('<b>') || word.includes('<strike>')) run = '';
      else pieces.push(`${word} `);
    } else if (word.includes('</b>') || word.includes('</strike>')) {
      const fontFamily = word.includes('</b>') ? boldFont : 'reg';
      const textDecorationLine = word.includes('</strike>') ? 'line-through' : 'none';
      pieces.push(
        <Text key={pieces.length} style={{ fontFamily, textDecorationLine }}>
          {run}
        </Text>,
      );
      run = null;
    } else {
      run += `${word} `;
    }
  }
  return pieces;
}
