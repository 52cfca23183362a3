import type { View } from 'react-native';

/** The next page of a strip touches the window's edge without being seen. */
const LEAST = 0.01;

export function watchSight(view: View, tell: (isSeen: boolean) => void): () => void {
  const observer = new IntersectionObserver((entries) => tell(entries[entries.length - 1].intersectionRatio >= LEAST), { threshold: LEAST });
  observer.observe(view as unknown as Element);
  return () => observer.disconnect();
}
