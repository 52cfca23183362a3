/*
 * Opens a personalised product from the ids in the route and renders it with ProductPageUI. Names
 * chosen on another colour's page travel along to openPersonalised, and a failed load becomes a
 * notice inside the same page.
 */
import { useEffect } from 'react';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { ScreenNotice, useLoaded } from '@/components/async';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { Id } from '@/records';
import { ProductPageUI } from '../ProductPageUI';
import { openPersonalised } from './openPersonalised';

/** The page of a product that is made with names of the shopper's choice. */
export default function PersonalisedPage({ route }: ScreenProps<'PersonalizedPage'>) {
  const go = useGo();
  // The params can be absent, which leaves id undefined; openPersonalised then rejects.
  const { id, variant_id } = (route.params?.data ?? {}) as { id?: Id; variant_id?: Id };
  const loaded = useLoaded(`${id} ${variant_id}`, () => openPersonalised(id, variant_id, go, route.params?.chosen?.names));
  // The empty dependency list ties the report to mounting, not to each render.
  useEffect(() => addPageOpenAnalytics('PersonalizedProductPage'), []);
  return <ProductPageUI page={loaded.data} origin={route.params} notice={loaded.status === 'failed' && <ScreenNotice {...loaded} />} />;
}
