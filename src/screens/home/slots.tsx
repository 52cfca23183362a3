import type { ReactNode } from 'react';

/** Rooms of the home screen whose pieces are still to come: each draws nothing until its piece stands here. */
type Slot<Props> = (props: Props) => ReactNode;

/** Offers the paid membership above the page. */
export const ZennoBanner: Slot<{ testID: string }> = () => null;
