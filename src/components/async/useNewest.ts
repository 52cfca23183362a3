import { useEffect, useState } from 'react';
import { newestOnly } from '@/utils/newest';

/** `newestOnly` for the requests of a component: after it unmounts, all their answers are ignored. */
export function useNewest(): () => () => boolean {
  const [begin] = useState(newestOnly);
  useEffect(() => () => void begin(), [begin]);
  return begin;
}
