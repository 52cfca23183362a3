/*
 * Shows a titled page with a heading and a list of points, all taken from the route's data.
 */
import { useEffect } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { AppText } from '@/components/AppText';
import { FormPage } from '@/components/forms';
import { NewHeader } from '@/components/headers';
import type { ScreenProps } from '@/navigation/routes';
import { Points } from './Page';
import { WARRANTY_POINTS } from './policies';

export function BulletScreen({ route }: ScreenProps<'BulletScreen'>) {
  // Missing data leaves the three values undefined, and each has its own fallback below: a route
  // with just `points` still gets the 'Warranty' title and the usual heading.
  const { title, heading, points } = route.params?.data ?? {};
  useEffect(() => addPageOpenAnalytics('BulletScreen'), []);
  return (
    <FormPage header={<NewHeader showBack titleText={title ?? 'Warranty'} page="BulletScreen" />}>
      <AppText role="heading" font="demi" size={16}>
        {heading ?? "What's next?"}
      </AppText>
      <Points points={points ?? WARRANTY_POINTS} />
    </FormPage>
  );
}
