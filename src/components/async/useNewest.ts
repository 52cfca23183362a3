import { useEffect, useState } from 'react';
import { newestOnly } from '@/utils/newest';

/** `newestOnly` for a component's own requests: once it is gone, none of them counts. */
export function useNewest(): () => () => boolean {
  const [begin] = useState(newestOnly);
  useEffect(() => () => void begin(), [begin]);
  return begin;
}
