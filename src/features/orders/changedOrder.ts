import type { Id } from '@/records';
import { holder } from '@/utils/holder';

/** The order that the app has changed last without being asked. Its page loads it again if it is open. */
export const changedOrder = holder<{ id?: Id }>({});
