/*
 * Shows the picture components with good, missing and broken sources, plus the backgrounds,
 * footers and promise modal built around pictures. Sample pictures of known sizes are made once at
 * module load and reused, so differences between the stories come from the components' props.
 * Stateful is used where a press has to change something: replaying a fade or opening a modal.
 */
import { View } from 'react-native';
import { BackgroundWrapper } from '@/components/BackgroundWrapper';
import { GenericButton } from '@/components/buttons';
import { AdaptiveImage, CachedImage, fadeEffectHOC, Footer, HeightAdaptiveImage, ProductPageBanner, PromiseModal } from '@/components/pictures';
import { INK, LIGHT_PINK, MIST, PINK, WINE } from '@/utils/colors';
import { BROKEN_PICTURE, samplePicture } from '../pictures';
import { Stateful, type Stories } from '../story';

/**
 * Items wrap when they run out of room: three tiles need 3 × 120 + 2 × 10 = 380. The const
 * assertion keeps 'row' and 'wrap' as the literals that the style type asks for.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginHorizontal: 16 } as const;
const tile = { width: 120, height: 120, borderRadius: 10 };
const PRODUCT = samplePicture(600, 600);
const BANNER = samplePicture(1200, 400, '#F4E7D8');
/**
 * Taller than it is wide, so a square tile has to crop it under cover and leave bars at the sides
 * under contain.
 */
const TALL = samplePicture(300, 420, '#E6EEF7');
/**
 * All are 200 high but differ in width. Scaled to a height of 60, a factor of 0.3, they come out
 * 90, 60 and 114 wide. The addresses also serve as React keys, so no two badges may be the same
 * picture.
 */
const BADGES = [samplePicture(300, 200), samplePicture(200, 200, '#E6EEF7'), samplePicture(380, 200, '#F4E7D8')];
/**
 * Each promise holds two pictures: the badge itself and, in modal_config, a larger one.
 * Product-page footers take these objects, while the plain footers take the bare badge addresses.
 */
const PROMISES = BADGES.map((url, index) => ({ url, modal_config: { url: samplePicture(800, 500), index } }));

/**
 * Wrapped once at module level. Calling the wrapper during a render would give React a new
 * component type each time and remount the picture.
 */
const FadingPicture = fadeEffectHOC(CachedImage);
/**
 * Four of these with three gaps take 4 × 84 + 3 × 10 = 366, so all the backgrounds can stand side
 * by side on a 414-wide screen.
 */
const swatch = { width: 84, height: 60, borderRadius: 8 };

/**
 * Pressing Again raises the count that serves as the picture's key; React drops the old instance
 * and mounts a new one, which starts the fade over. The last background gets only unusable
 * colours, so a border marks where it is. In the product footer the state is the promise itself: a
 * badge stores it, which makes the modal visible, and closing puts undefined back. That starting
 * undefined needs the cast, or the state's type would not admit a promise.
 */
export const pictures: Stories = {
  BackgroundWrapper: {
    'gradient, one colour, picture, no valid colour': (
      <View style={row}>
        <BackgroundWrapper gradientColors={[LIGHT_PINK, WINE]} style={swatch} />
        <BackgroundWrapper gradientColors={[PINK]} style={swatch} />
        <BackgroundWrapper imageSource={BANNER} style={swatch} />
        <BackgroundWrapper gradientColors={['', '  ', 5]} style={[swatch, { borderWidth: 1, borderColor: MIST }]} />
      </View>
    ),
  },
  fadeEffectHOC: {
    'fades in, again at each press': (
      <Stateful initial={0}>
        {(times, change) => (
          <View style={[row, { alignItems: 'center' }]}>
            <FadingPicture key={times} uri={PRODUCT} style={tile} />
            <GenericButton
              title="Again"
              textColor="white"
              backgroundColor={INK}
              borderRadius={6}
              buttonStyles={{ paddingHorizontal: 20 }}
              onPress={() => change(times + 1)}
            />
          </View>
        )}
      </Stateful>
    ),
  },
  CachedImage: {
    'cover, contain, missing, broken, small and broken': (
      <View style={row}>
        <CachedImage uri={TALL} style={tile} />
        <CachedImage uri={TALL} contentFit="contain" style={tile} />
        <CachedImage uri={null} style={tile} />
        <CachedImage uri={BROKEN_PICTURE} style={tile} />
        <CachedImage uri={BROKEN_PICTURE} style={{ width: 24, height: 24, borderRadius: 4 }} />
      </View>
    ),
  },
  AdaptiveImage: {
    banner: <AdaptiveImage image={BANNER} width={414} />,
    'two in a row': (
      <View style={row}>
        <AdaptiveImage image={PRODUCT} width={180} styles={{ borderRadius: 12 }} />
        <AdaptiveImage image={TALL} width={180} styles={{ borderRadius: 12 }} />
      </View>
    ),
    broken: <AdaptiveImage image={BROKEN_PICTURE} width={414} />,
  },
  HeightAdaptiveImage: {
    'three shapes of one height, one broken': (
      <View style={row}>
        {[...BADGES, BROKEN_PICTURE].map((image) => (
          <HeightAdaptiveImage key={image} image={image} height={60} />
        ))}
      </View>
    ),
  },
  Footer: {
    'product page; a badge opens its promise': (
      <Stateful initial={undefined as { url: string } | undefined}>
        {(promise, open) => (
          <View style={{ paddingTop: 12 }}>
            <Footer showCustomImages productPageMode customImages={PROMISES} onPromiseModalOpen={open} />
            <PromiseModal visible={!!promise} selectedPromise={promise} onClose={() => open(undefined)} />
          </View>
        )}
      </Stateful>
    ),
    gold: <Footer showCustomImages productPageMode isGold customImages={PROMISES} />,
    review: <Footer showCustomImages productPageMode reviewMode customImages={PROMISES} />,
    plain: <Footer showCustomImages customImages={BADGES} />,
    'plain, at sign-in': <Footer loginMode size={40} showCustomImages customImages={BADGES} />,
    'no badges': <Footer showCustomImages customImages={[]} />,
  },
  ProductPageBanner: {
    usual: <ProductPageBanner config={{ url: BANNER, navigation: { pageToOpen: 'Wallet' } }} />,
    'without a picture': <ProductPageBanner config={{}} />,
  },
  PromiseModal: {
    'without a picture': (
      <Stateful initial={false}>
        {(visible, show) => (
          <View style={{ marginHorizontal: 16 }}>
            <GenericButton title="Open" textColor="white" backgroundColor={INK} onPress={() => show(true)} />
            <PromiseModal visible={visible} onClose={() => show(false)} />
          </View>
        )}
      </Stateful>
    ),
  },
};
