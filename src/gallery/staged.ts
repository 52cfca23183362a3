import type { ReactNode } from 'react';
import { holder } from '@/utils/holder';

/** Whole screens, which stand in the shelf's place while they are open. */
export const staged = holder<ReactNode>(null);
