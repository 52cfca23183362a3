/*
 * Builds the shop's top bar: a row of buttons around the logo, the delivery line on the home page,
 * the search box, the cart reminder, the side menu and the voice search. The state of the side
 * menu affects several of them at once: the header's opacity, the menu button, the programme badge
 * and the reminder. Presses run through the open… handlers, which send their events, if they have
 * any, before they navigate. The bar's buttons and the side menu share these handlers, so a visit
 * is reported alike from both.
 */
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { GOOGLE_EVENT, MO_ENGAGE_EVENT, sendGenericEvent } from '@/analytics/events';
import { basicAction } from '@/analytics/reports';
import { isSignedIn } from '@/api/identity';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { useStatics } from '@/config/homeStatics';
import { BackArrowIcon } from '@/icons/features/navigation';
import { useGo } from '@/navigation/go';
import { Picture } from '@/platform/Picture';
import { useAppSelector } from '@/store';
import type { SearchHeaderConfig } from '@/utils/pageContent';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { AnimatedHeader, type Opacity } from './AnimatedHeader';
import { DeliverToLine } from './DeliverToLine';
import { CartButton, WishButton } from './HeaderButtons';
import { HeaderNudge } from './HeaderNudge';
import { MenuButton } from './MenuButton';
import { SearchBox } from './SearchBox';
import { TavinPicture } from './TavinPicture';
import { useSideMenu } from './useSideMenu';
import { VoiceModal } from './VoiceModal';

/**
 * With onlyLocation just onRefresh still counts. With isDynamicSearch the whole row is gone, so
 * showBack has no effect, while isHome still adds the delivery line.
 */
type SearchComponentDisplayProps = {
  /** Added to the end of the bar's test ids. */
  pageName?: string;
  /** Shows the delivery pincode. */
  isHome?: boolean;
  /** Shows only the delivery pincode. */
  onlyLocation?: boolean;
  /** Shows a back arrow in place of the menu button. */
  showBack?: boolean;
  /**
   * Shown unless this is false. It also decides about the wishlist in the side menu.
   */
  showWish?: boolean;
  /** Allows the side menu to show a link to the stores. */
  showLocationPin?: boolean;
  /** Shows only the search box, without the row of buttons. */
  isDynamicSearch?: boolean;
  /**
   * Colours and icons set for this page. What it leaves out falls back separately, to the static
   * content or the built-in look.
   */
  dynamicConfig?: SearchHeaderConfig | null;
  /** The opacity of the page's own background. Without it the bar is white. */
  opacity?: Opacity;
  /**
   * Adds the top safe-area inset to the padding, for a bar that reaches below the status bar.
   */
  addStatusBarHeight?: boolean;
  /**
   * Receives the height of the bar with its top padding, and again whenever that changes. The side
   * menu and the voice search lie outside the measured view.
   */
  onLayout?: (height: number) => void;
  /** Any change closes the side menu. */
  inFocus?: boolean;
  /** Called when the delivery pincode has changed. */
  onRefresh?: () => void;
};

const BOTH = [GOOGLE_EVENT, MO_ENGAGE_EVENT];

function Bar(props: SearchComponentDisplayProps) {
  const go = useGo();
  const { pageName = '', isHome = false, showWish = true, dynamicConfig: look, addStatusBarHeight = false, inFocus } = props;
  const { login, show_loyalty_tavin } = useStatics();
  // The static content is untyped, so anything but a string is dropped. The logo is then the
  // page's own, else this one, else the packaged picture.
  const logo = typeof login?.app_logo === 'string' ? login.app_logo : null;
  // React calls isSignedIn once, on mount, and the answer holds as long as this bar stays mounted.
  const [isShopper] = useState(isSignedIn);
  const showTavin = show_loyalty_tavin === true && isShopper;
  // Drawer is taken out because JSX needs a capitalised name for a component. It can be empty,
  // hence the check before it is rendered.
  const { Drawer, ...menu } = useSideMenu(inFocus);
  const [isListening, setListening] = useState(false);
  const hasStores = useAppSelector(({ zenno }) => zenno.show_locator === true);
  // Read from the context and not with useSafeAreaInsets, which throws without a provider. Here a
  // missing provider counts as an inset of 0.
  const insets = useContext(SafeAreaInsetsContext);

  const openCart = () => go.to('Cart');
  const openWishlist = () => {
    sendGenericEvent(BOTH, 'WishlistHeader');
    go.to('NewWish');
  };
  // Two calls, because the event has a different name in each channel.
  const openStores = () => {
    sendGenericEvent([GOOGLE_EVENT], 'StoreLocatorHeader');
    sendGenericEvent([MO_ENGAGE_EVENT], 'StoreLocator');
    go.to('StoreLocator');
  };
  const openSearch = () => {
    sendGenericEvent(BOTH, 'SearchInputClick');
    go.to('SearchPage');
  };
  // Closes the voice search first, since navigating alone wouldn't reset isListening. The spoken
  // text then goes to the search page as its data.
  const searchFor = (text: string) => {
    setListening(false);
    basicAction('user_search', 'user_search', 'home_page', { text, clicked: true });
    go.to('SearchPage', { data: text });
  };

  // Also the base for the reminder's place. Without an inset this is 4 and the reminder starts at
  // 4 + 48 - 4 = 48; an inset of 47 moves them to 51 and 95.
  const paddingTop = ABOVE + (addStatusBarHeight ? (insets?.top ?? 0) : 0);
  // An open menu forces the opacity to 0, so the bar is white above it whatever the page asks for.
  return (
    <AnimatedHeader opacity={menu.isOpen ? 0 : (props.opacity ?? 0)} dynamicConfig={look}>
      <View style={[styles.bar, { paddingTop }]} onLayout={({ nativeEvent }) => props.onLayout?.(nativeEvent.layout.height)}>
        {!props.isDynamicSearch && (
          <View style={styles.row}>
            <View {...testProps(`search_back_${pageName}`)} accessible={false} accessibilityLabel={undefined}>
              {props.showBack ? (
                <HeaderButton label="Back" onPress={go.back} testID={`header_back_${pageName}`} style={styles.back}>
                  <BackArrowIcon clr="black" />
                </HeaderButton>
              ) : (
                <MenuButton active={menu.isOpen} onPress={menu.toggle} color={look?.hamburgerColor ?? 'black'} />
              )}
            </View>
            <View role="heading" aria-level={1}>
              <CachedImage
                uri={look?.ruvoIcon ?? logo}
                bare
                priority="high"
                contentFit="contain"
                accessibilityLabel="RUVO"
                style={styles.logo}
                fallback={<Picture source={require('@/assets/logo.png')} bare contentFit="contain" accessibilityLabel="RUVO" style={styles.logo} />}
              />
            </View>
            {showTavin && !menu.isOpen && <TavinPicture onPress={() => go.to('LoyaltyScreen')} />}
            <View style={styles.buttons}>
              {showWish && <WishButton icon={look?.wishIcon} pageName={pageName} onPress={openWishlist} />}
              <CartButton icon={look?.cartIcon} pageName={pageName} onPress={openCart} />
            </View>
          </View>
        )}
        {isHome && <DeliverToLine onRefresh={props.onRefresh} />}
        <SearchBox pageName={pageName} look={look} onPress={openSearch} onSpeak={() => setListening(true)} />
        {!props.isDynamicSearch && <HeaderNudge top={paddingTop + ROW - 4} isHidden={menu.isOpen} />}
      </View>
      {Drawer && (
        <Drawer
          visible={menu.isOpen}
          onClose={menu.close}
          onLeave={menu.hide}
          rowHeight={ABOVE + ROW}
          showCart
          onCartPress={openCart}
          showWish={showWish}
          onWishPress={openWishlist}
          showStore={hasStores && !!props.showLocationPin}
          onStorePress={openStores}
        />
      )}
      <VoiceModal visible={isListening} onResult={searchFor} onClose={() => setListening(false)} />
    </AnimatedHeader>
  );
}

/** The top bar of the shop's browsing screens. */
export function SearchComponentDisplay(props: SearchComponentDisplayProps) {
  // The choice is made outside Bar, so that the delivery line alone runs none of its hooks. A
  // listing therefore reports no menu.
  return props.onlyLocation ? <DeliverToLine isCollection onRefresh={props.onRefresh} /> : <Bar {...props} />;
}

const SIDE = 14;
/**
 * The reminder and the side menu are placed by ABOVE and ROW, not by a measured height, so a
 * change here moves them along with the row.
 */
const ABOVE = 4;
const ROW = 48;

const styles = StyleSheet.create({
  bar: { paddingHorizontal: SIDE, paddingBottom: getDynamicHeight(10) },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: ROW, gap: responsiveWidth(2.5) },
  // Aligns the arrow with the left edge of the search box.
  back: {
    width: getDynamicWidth(42),
    height: getDynamicHeight(42),
    marginLeft: -getDynamicWidth(13),
    alignItems: 'center',
    justifyContent: 'center',
  },
  logo: { width: responsiveWidth(15), height: responsiveWidth(8) },
  // Compensates for the padding of the buttons.
  buttons: { flexDirection: 'row', marginLeft: 'auto', marginRight: -11 },
});
