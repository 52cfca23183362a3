/*
 * Lists bought products as cards, each with two ways to review: stars to tap on the spot, or a
 * coupon banner that opens the full form. The products arrive ready in the route's parameters, so
 * nothing is loaded here and there is no waiting or error state.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText } from '@/components/AppText';
import { NewHeader } from '@/components/headers';
import { CachedImage } from '@/components/pictures';
import { QuickRating } from '@/features/reviews';
import { CouponsBanner } from '@/features/sections/CouponsBanner';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import type { UnreviewedOrderItem } from '@/records/reviews';
import { PAPER } from '@/utils/colors';
import { responsiveWidth } from '@/utils/sizing';

/**
 * The banner's button passes the whole item to the form, along with the reward flag and the item's
 * order_id under the name orderMiniId. The picture falls back to image_url when src is missing or
 * empty.
 */
function RecentProductItem({ item }: { item: UnreviewedOrderItem }) {
  const go = useGo();
  const write = () => go.push('WriteReviews', { data: item, grantReward: true, orderMiniId: item.order_id });
  return (
    <View testID="recent_purchase" style={styles.card}>
      <CachedImage uri={item.src || item.image_url} style={styles.picture} />
      <AppText font="demi" align="center" numberOfLines={1}>
        {item.title}
      </AppText>
      <View style={styles.stars}>
        <QuickRating productId={item.id} />
      </View>
      <CouponsBanner isHome={false} showButton subTitle="on adding a review" actiontitle="Add Now" onPress={write} />
    </View>
  );
}

/** Opens after a review: the other products that the shopper has bought and not reviewed. */
export function RecentPurchasedProducts({ route }: ScreenProps<'RecentPurchased'>) {
  // May be undefined when the screen is opened without parameters. The Array.isArray check below
  // then leaves the page with its header and an empty list.
  const items = route.params?.data;
  return (
    <SafeAreaView style={styles.page}>
      <NewHeader showBack showWish showCart titleText="Rate your recent purchases" page="RecentPurchased" />
      <ScrollView contentContainerStyle={styles.list}>
        {Array.isArray(items) && items.map((item) => <RecentProductItem key={item.id} item={item} />)}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  list: { gap: responsiveWidth(4), padding: responsiveWidth(5) },
  card: { gap: responsiveWidth(3), padding: responsiveWidth(4), borderRadius: 10, backgroundColor: PAPER },
  picture: { alignSelf: 'center', width: responsiveWidth(20), height: responsiveWidth(20), borderRadius: 10 },
  // The stars have a margin of their own, above them and after the last one.
  stars: { marginTop: -10, paddingLeft: responsiveWidth(3) },
});
