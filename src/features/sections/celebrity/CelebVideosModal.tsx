/*
 * Plays a celebrity's film in a modal window, with a row of its products over it and a fuller grid
 * in a second sheet. usePlayback holds one stage (playing, paused or grid) that drives both the
 * player and the sheet, so the film isn't told to play while the grid is open. The products are
 * loaded here and shared by the row and the sheet. A tap on a card in either place ends in
 * showProduct, which closes the window, then opens the product's page and hands it what describes
 * this film.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { addButtonAction, addButtonActionNew } from '@/analytics/reports';
import { dataOf } from '@/api/answers';
import { ProductApi } from '@/api/products';
import { AppText } from '@/components/AppText';
import { useLoaded } from '@/components/async';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { ModalWindow } from '@/components/windows';
import { hasPrice, NewProductCard } from '@/features/cards';
import { isMadePersonal } from '@/features/cards/personalPieces';
import { PlayIcon, ViewAllIcon } from '@/icons/features/film';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { Picture } from '@/platform/Picture';
import { Video } from '@/platform/Video';
import type { ProductMini } from '@/records';
import { updateRecentlyViewedItems } from '@/shopper/recentlyViewed';
import { INK } from '@/utils/colors';
import { exactWidth, getDynamicWidth, responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { records } from '../sectionStyles';
import { SoundButton } from '../SoundButton';
import type { CelebritySelection } from '../types';
import { usePlayback } from './usePlayback';
import { ViewAllCelebProdModal, type ShowProduct } from './ViewAllCelebProdModal';

export type CelebVideosModalProps = {
  data: CelebritySelection;
  visible: boolean;
  /** Passed to a product's page and back, so that the same film opens again. */
  refId: string;
  /** Opens the list of all its products automatically. */
  autoOpenViewAll: boolean;
  /**
   * Called for the Back button and by the window, and also just before a product page opens, so it
   * shouldn't navigate by itself.
   */
  onClose: () => void;
  /**
   * Not read here, just handed on to the product cards of the row.
   */
  route?: { params?: object };
  /** The route to which a product page returns. */
  navigationPageName?: string;
};

/**
 * Without ids it gives an empty list and sends no request. Products that hasPrice turns down are
 * left out, so fewer may come back than were asked for.
 */
async function fetchProducts({ productIds }: CelebritySelection): Promise<ProductMini[]> {
  if (!Array.isArray(productIds) || productIds.length === 0) return [];
  return records<ProductMini>(await dataOf(ProductApi.fetchMultipleProductMini({ product_ids: productIds }))).filter(hasPrice);
}

/**
 * The texts take the spare width and are cut after one and two lines, so a long name can't push
 * the logo out of the row.
 */
function Header({ data, onClose }: Pick<CelebVideosModalProps, 'data' | 'onClose'>) {
  return (
    <View style={styles.header}>
      <HeaderButton label="Back" onPress={onClose} style={styles.back}>
        <BackArrowIcon clr={INK} />
      </HeaderButton>
      <CachedImage uri={data.profileIcon} style={styles.portrait} />
      <View style={styles.fill}>
        <AppText role="heading" font="demi" size={16} color="white" numberOfLines={1}>
          {data.name}
        </AppText>
        <AppText color="white" numberOfLines={2}>
          {data.subTitle}
        </AppText>
      </View>
      <Picture source={require('@/assets/logo.png')} bare contentFit="contain" style={styles.logo} />
    </View>
  );
}

/**
 * Sound and failure concern the player alone and are kept here. Playing and pausing come from
 * outside, because the grid changes them too.
 */
function Player({ uri, playback }: { uri?: string | null; playback: ReturnType<typeof usePlayback> }) {
  // Also set by onSilenced, so that the button shows the true state when the sound goes off
  // without a tap.
  const [isMuted, setMuted] = useState(false);
  // While this is set, Video isn't rendered. Try Again clears it, which mounts a new Video with
  // the same address.
  const [hasFailed, setFailed] = useState(false);
  // A film without an address gets the message but no button, as another try would end the same
  // way.
  if (!uri || hasFailed) {
    return (
      <View role="alert" style={styles.glass}>
        <AppText size={16} color="white">
          We couldn’t play this video
        </AppText>
        {!!uri && (
          <Pressable role="button" onPress={() => setFailed(false)} style={styles.retry}>
            <AppText font="demi" color="white">
              Try Again
            </AppText>
          </Pressable>
        )}
      </View>
    );
  }
  // The order is the stacking order. A see-through button covers the whole film and takes the taps
  // for play and pause, and the sound button comes after it, or its taps would land on that cover.
  // The play icon appears for a pause, not when the app goes to the background.
  return (
    <>
      <Video
        uri={uri}
        isPlaying={playback.isPlaying}
        isMuted={isMuted}
        contentFit="cover"
        onEnd={playback.onEnd}
        onSilenced={() => setMuted(true)}
        onError={() => setFailed(true)}
      />
      <Pressable role="button" accessibilityLabel={playback.isPaused ? 'Play' : 'Pause'} onPress={playback.toggle} style={styles.glass}>
        {playback.isPaused && <PlayIcon />}
      </Pressable>
      <SoundButton isMuted={isMuted} side={getDynamicWidth(34)} onPress={() => setMuted(!isMuted)} style={styles.sound} />
    </>
  );
}

/**
 * One name for the three props by which a card is told its place, so that they can't drift apart.
 */
const PLACE = 'CelebritySection';

type PicksProps = Pick<CelebVideosModalProps, 'route'> & { products: ProductMini[]; onShow: ShowProduct; onViewAll: () => void };

/**
 * The index is part of the key because a product that is listed twice would otherwise give two
 * equal keys. Whether a piece is personalised is reported by the card when it is tapped and passed
 * on with the product.
 */
function Picks({ products, route, onShow, onViewAll }: PicksProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.picks}
      contentContainerStyle={styles.cards}>
      {products.map((product, index) => (
        <NewProductCard
          key={`${product.id}-${index}`}
          item={product}
          index={index}
          celebProdMode
          handleOnPressOutside
          hideOos
          page={PLACE}
          pageName={PLACE}
          sectionName={PLACE}
          customA2CEvent="InfluencerPickA2C"
          customWishEvent="InfluencerPickWish"
          smallMargin={10}
          width={exactWidth(75)}
          isPersonalised={isMadePersonal(product)}
          route={route}
          onPress={(isPersonalised) => onShow(product, isPersonalised)}
        />
      ))}
      <HeaderButton label="VIEW ALL" onPress={onViewAll} style={styles.viewAll}>
        <ViewAllIcon />
        <AppText font="demi" size={12} color="white">
          VIEW ALL
        </AppText>
      </HeaderButton>
    </ScrollView>
  );
}

/** A celebrity's film, with its products along the lower edge. */
export function CelebVideosModal({ data, visible, refId, autoOpenViewAll, onClose, route, navigationPageName = '' }: CelebVideosModalProps) {
  const go = useGo();
  // The key is the list of ids as text, "12,15" for two products, so a film with other products
  // loads anew. A missing list still gives a key, and fetchProducts then answers with an empty
  // list.
  const products = useLoaded(String(data.productIds), () => fetchProducts(data));
  // Held here and not in Player, since the VIEW ALL button and the sheet change the stage as well.
  const playback = usePlayback(autoOpenViewAll);

  // The row passes two arguments and so leaves fromViewAll false; the sheet passes true. The flag
  // picks the report function and travels to the product page.
  const showProduct = (product: ProductMini, isPersonalised: boolean, fromViewAll = false) => {
    updateRecentlyViewedItems(product);
    (fromViewAll ? addButtonAction : addButtonActionNew)('Celebrity_Choices', 'home_page', { name: product.title });
    onClose();
    // The whole selection goes along, not just its id, so the film can be shown again without
    // being looked up.
    const returnParams = { videoData: data, fromModal: true, fromViewAll, refId, navigationPage: navigationPageName };
    go.push(isPersonalised ? 'PersonalizedPage' : 'ProductPage', { data: product, ...returnParams });
  };
  // The event is sent for a tap only. When the grid opens by itself, after the second showing or
  // by the timer, nothing is reported.
  const handleViewAllPress = () => {
    playback.openGrid();
    sendGenericEvent([GOOGLE_EVENT, MO_ENGAGE_EVENT], 'InfluencerPickViewAllClick');
  };

  // The row is left out while the products load, when none remain and when loading fails; the film
  // doesn't wait for them. The sheet gets the whole loading state instead of the list, so it can
  // show progress or an error itself.
  return (
    <ModalWindow visible={visible} label={data.name || 'Film'} onClose={onClose} backdropColor="rgba(0, 0, 0, 0.85)">
      <StatusBar barStyle="light-content" />
      <SafeAreaView style={styles.page}>
        <Header data={data} onClose={onClose} />
        <View style={styles.stage}>
          <Player uri={data.videoUrl} playback={playback} />
          {!!products.data?.length && <Picks products={products.data} route={route} onShow={showProduct} onViewAll={handleViewAllPress} />}
        </View>
      </SafeAreaView>
      <ViewAllCelebProdModal
        visible={playback.showsGrid}
        prods={products}
        videoData={data}
        onShow={(product, isPersonalised) => showProduct(product, isPersonalised, true)}
        onClose={playback.closeGrid}
      />
    </ModalWindow>
  );
}

const BACK = getDynamicWidth(42);
/**
 * Without "as const" the values would widen to string, which the style types don't accept.
 */
const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The stage clips the film to its rounded corners and is the box against which the cover and the
 * row of products are placed.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, padding: responsiveWidth(2.5) },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: responsiveHeight(2) },
  back: { ...CENTRED, width: BACK, height: BACK, marginRight: 4, borderRadius: getDynamicWidth(10), backgroundColor: 'rgba(235, 235, 235, 0.7)' },
  portrait: { width: 40, height: 40, borderRadius: 20 },
  logo: { width: 70, height: 30 },
  stage: { flex: 1, overflow: 'hidden', borderRadius: 10, backgroundColor: INK },
  glass: { ...StyleSheet.absoluteFill, ...CENTRED },
  retry: { ...CENTRED, minHeight: 44, marginTop: 16, paddingHorizontal: 24, borderRadius: 8, borderWidth: 1, borderColor: 'white' },
  sound: { top: responsiveHeight(2), right: responsiveHeight(2) },
  picks: { position: 'absolute', left: 0, right: 0, bottom: responsiveWidth(5) },
  cards: { paddingHorizontal: responsiveWidth(5) },
  // With a dark background, as the film behind may be pale.
  viewAll: { ...CENTRED, gap: 6, paddingHorizontal: 18, borderRadius: 8, backgroundColor: '#00000099' },
});
