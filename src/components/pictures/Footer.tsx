/*
 * Shows a row of badge pictures, taken from the caller or from the strings of the sign-in screen.
 * Entries without an address are dropped first, and with none left nothing is rendered. After that
 * there are two layouts: a plain row of pictures of equal width, and the product page's row of
 * pressable badges of equal height, whose look depends on the review and gold flags.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useScreenStrings, SCREEN_NAMES } from '@/config/screenStrings';
import { responsiveWidth } from '@/utils/sizing';
import { AdaptiveImage } from './AdaptiveImage';
import { HeightAdaptiveImage } from './HeightAdaptiveImage';

/** A trust badge of a product page. A press passes `modal_config` to `onPromiseModalOpen`, which shows the details. */
type PromiseBadge<Config = unknown> = { url?: string | null; modal_config?: Config };

type FooterProps<Config> = {
  /** Shows `customImages`; otherwise the badges of the sign-in screen. */
  showCustomImages?: boolean;
  /** Badges with `productPageMode`, otherwise plain addresses. */
  customImages?: (PromiseBadge<Config> | string)[] | null;
  /**
   * Chooses the pressable layout. `reviewMode`, `isGold` and `onPromiseModalOpen` matter only with
   * it, `loginMode` and `size` only without it.
   */
  productPageMode?: boolean;
  /**
   * Takes precedence over `isGold` for the row's style and the badge height.
   */
  reviewMode?: boolean;
  /**
   * Still adds `goldPadding` when `reviewMode` has decided the look.
   */
  isGold?: boolean;
  /**
   * Without it the badges are shown but disabled. A badge given as a plain address passes
   * undefined.
   */
  onPromiseModalOpen?: (config: Config | undefined) => void;
  /**
   * Removes the vertical margin of the plain row.
   */
  loginMode?: boolean;
  /** The width of a badge without `productPageMode`. */
  size?: number;
};

/**
 * Serves both as the filter and as the source of the address, so whatever passes the filter has a
 * picture to show.
 */
const badgeUrl = (badge: PromiseBadge | string | null) => (typeof badge === 'string' ? badge : badge?.url);

/** A row of trust badges. */
export function Footer<Config>(props: FooterProps<Config>) {
  const { showCustomImages = false, customImages, productPageMode = false, reviewMode = false, isGold = false, onPromiseModalOpen } = props;
  // Read even when `customImages` are used: a hook must run on every render, so it can't move
  // behind a condition or below the early return.
  const login = useScreenStrings(SCREEN_NAMES.LOGIN);
  const given: unknown = showCustomImages ? customImages : login?.info_images;
  // Anything but an array, such as strings that haven't come yet, counts as no badges. From ['a',
  // { url: null }, { url: 'b' }] the first and last remain.
  const badges = Array.isArray(given) ? (given as (PromiseBadge<Config> | string)[]).filter(badgeUrl) : [];
  if (badges.length === 0) return null;

  if (!productPageMode) {
    // Each badge gets an equal share of the row, a third with three of them, and its picture is
    // centred there. The bottoms line up when heights differ.
    return (
      <View style={[styles.plain, props.loginMode && styles.login]}>
        {badges.map((badge, index) => (
          <View key={index} style={styles.share}>
            <AdaptiveImage image={badgeUrl(badge)} width={props.size ?? responsiveWidth(18)} />
          </View>
        ))}
      </View>
    );
  }

  // Used as a key in both `styles` and `BADGE_HEIGHTS`, so a new look needs an entry in each. With
  // both flags set it is 'review', giving height 5 rather than 11.
  const look = reviewMode ? 'review' : isGold ? 'gold' : 'product';
  return (
    <View style={[styles.row, styles[look], isGold && styles.goldPadding]}>
      {badges.map((badge, index) => (
        <Pressable
          key={index}
          role="button"
          accessibilityLabel="Our promise"
          disabled={!onPromiseModalOpen}
          hitSlop={responsiveWidth(1.25)}
          onPress={() => onPromiseModalOpen?.(typeof badge === 'string' ? undefined : badge.modal_config)}
          style={({ pressed }) => [styles.badge, pressed && styles.pressed]}>
          <HeightAdaptiveImage image={badgeUrl(badge)} height={responsiveWidth(BADGE_HEIGHTS[look])} />
        </Pressable>
      ))}
    </View>
  );
}

/** In percent of the window's width. */
const BADGE_HEIGHTS = { review: 5, gold: 11, product: 7.5 };

/**
 * Shared by the gold and product rows. `as const` keeps the literal types that the style
 * properties expect.
 */
const spread = { width: '90%', justifyContent: 'space-between', paddingHorizontal: responsiveWidth(2.5) } as const;

/**
 * The product row's negative top margin pulls it up towards what stands above it, by as much as
 * its bottom margin adds below.
 */
const styles = StyleSheet.create({
  plain: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center', marginVertical: responsiveWidth(5) },
  login: { marginVertical: 0 },
  share: { flex: 1, alignItems: 'center' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'center' },
  review: { width: '100%', marginTop: responsiveWidth(1) },
  gold: {
    ...spread,
    marginVertical: responsiveWidth(5),
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '-4px 4px 5px rgba(227, 227, 227, 0.7)',
  },
  product: { ...spread, marginTop: -responsiveWidth(2.5), marginBottom: responsiveWidth(2.5), marginLeft: responsiveWidth(2.5) },
  goldPadding: { paddingVertical: responsiveWidth(1.25) },
  badge: { marginVertical: responsiveWidth(1.25) },
  pressed: { opacity: 0.7 },
});
