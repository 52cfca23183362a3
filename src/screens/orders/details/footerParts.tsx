/*
 * Two independent pieces for the end of the order's page: a row of suggested products and a button
 * for the invoice. A press on the button fetches the invoice's link, wraps it in the address of
 * the viewer page and opens that in the web view. A failure on the way ends in an alert instead.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { dataOf } from '@/api/answers';
import { OrderApi } from '@/api/orders';
import { AppText } from '@/components/AppText';
import { useAction } from '@/components/async';
import { settings } from '@/config/settings';
import { ProductCard } from '@/features/cards';
import type { Order } from '@/features/orders/order';
import { useGo } from '@/navigation/go';
import type { ProductMini } from '@/records';
import { exactWidth } from '@/utils/sizing';
import { showAlert } from '@/utils/toast';
import { Band } from './blocks';
import { SIDE } from './look';
import { TextButton } from './TextButton';
import { webAddress } from './webAddress';

/**
 * The band and the heading are drawn even for an empty list, so the caller has to decide whether
 * there is anything to show.
 */
export function CompleteTheLook({ products }: { products: ProductMini[] }) {
  return (
    <>
      <Band />
      <AppText role="heading" font="demi" size={15} style={styles.title}>
        Complete the Look with These Picks
      </AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.rail}>
        {products.map((item, index) => (
          <ProductCard
            key={item.id}
            item={item}
            index={index}
            showCarousel
            checkOos
            enableCollectionStyles
            isPersonalised={item.jewellery_type === 'personalised'}
            smallMargin={10}
            collectionName=""
            page="orderDetailsPage"
            sectionIndex={0}
            width={exactWidth(45)}
          />
        ))}
      </ScrollView>
    </>
  );
}

async function invoicePageOf(order: Order): Promise<string> {
  const link = webAddress(await dataOf(OrderApi.getInvoiceLink(order.number)));
  // Throwing sends a missing or unusable link down the same path as a failed request, to the alert
  // in `InvoiceLink`.
  if (!link) throw new Error('The invoice has no address');
  // Encoding keeps the link in one parameter: `?a=1&b=2` becomes `%3Fa%3D1%26b%3D2`. Without it
  // the viewer would take `b` for a parameter of its own.
  return `${settings.invoiceViewerUrl}?url=${encodeURIComponent(link)}`;
}

export function InvoiceLink({ order }: { order: Order }) {
  const go = useGo();
  const handleInvoicePress = useAction(
    async () => go.push('GenericWebView', { data: { url: await invoicePageOf(order) } }),
    () => showAlert('Unable to fetch invoice. Please try again later.'),
  );
  return <TextButton title="View Invoice" isBusy={handleInvoicePress.isBusy} onPress={handleInvoicePress.run} />;
}

const styles = StyleSheet.create({
  title: { padding: SIDE },
  rail: { paddingLeft: SIDE, paddingRight: SIDE - 10, paddingBottom: SIDE },
});
