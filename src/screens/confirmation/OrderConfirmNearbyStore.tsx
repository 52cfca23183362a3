/*
 * Looks up stores by the order's pincode and shows the first one in the answer as a card under a
 * heading.
 */
import { StyleSheet, View } from 'react-native';
import { dataOf } from '@/api/answers';
import { UserApi } from '@/api/user';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { StoreCard } from '@/features/stores/StoreCard';
import { responsiveWidth } from '@/utils/sizing';

/** The store nearest to the delivery address. Renders nothing if none is known. */
export function OrderConfirmNearbyStore({ pincode }: { pincode?: string | null }) {
  // An empty pincode becomes a null key, just like a missing one. Until there is data, or if the
  // list is empty, the store is undefined and the block stays out.
  const store = useLoaded(pincode || null, () => dataOf(UserApi.getStoresByLoc({ pincode: pincode ?? '' }))).data?.[0];
  if (!store) return null;
  return (
    <View style={styles.block}>
      <AppText role="heading" font="demi" size={18} align="center">
        Visit your nearest store at{' '}
      </AppText>
      <StoreCard store={store} orderConfirmMode />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 14, padding: responsiveWidth(5), backgroundColor: 'white' } });
