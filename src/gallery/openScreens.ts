import type { ReactNode } from 'react';
import { holder } from '@/utils/holder';

/** The whole screens that a story has opened. They are shown in place of the stories. */
export const openScreens = holder<ReactNode>(null);
