import type { View } from 'react-native';

/** Not 0, as the next page of a strip touches the window's edge without being visible. */
const LEAST = 0.01;

export function watchVisibility(view: View, onChange: (isSeen: boolean) => void): () => void {
  const observer = new IntersectionObserver((entries) => onChange(entries[entries.length - 1].intersectionRatio >= LEAST), { threshold: LEAST });
  observer.observe(view as unknown as Element);
  return () => observer.disconnect();
}
