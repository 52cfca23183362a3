/*
 * Shows the tab bar for different pages and the carousel with its pagination styles. The carousel
 * stories share one builder, where Stateful holds the active index and a manual swipe writes it
 * back.
 */
import { View } from 'react-native';
import { CustomCarousel } from '@/components/carousel';
import { AdaptiveImage } from '@/components/pictures';
import { DefaultFooter } from '@/components/tabBar';
import { INK } from '@/utils/colors';
import { samplePicture } from '../pictures';
import { Stateful, type Stories } from '../story';

/**
 * The pages are 828 by 360 and are drawn 414 wide, which at the same proportions makes them 180
 * high.
 */
const PAGES = ['#FBE3E8', '#F4E7D8', '#E6EEF7', '#E7F3EA'].map((tint) => samplePicture(828, 360, tint));

/**
 * The extra props are spread last so that they override the defaults: the one-page story replaces
 * data with a slice of a single picture. Only 'loginMode' gets the dark background.
 */
const carousel = (paginationStyle: string, props: object = {}) => (
  <Stateful initial={0}>
    {(active, change) => (
      <View style={{ backgroundColor: paginationStyle === 'loginMode' ? INK : 'white' }}>
        <CustomCarousel
          data={PAGES}
          activeIndex={active}
          handleManualSnap={change}
          keyExtractor={(_, index) => String(index)}
          renderItem={(image) => <AdaptiveImage image={image} width={414} />}
          paginationStyle={paginationStyle}
          {...props}
        />
      </View>
    )}
  </Stateful>
);

/**
 * The home page is marked by homeActive as well as by its name; the other pages pass just a name.
 */
export const navigation: Stories = {
  DefaultFooter: {
    'on the home screen': <DefaultFooter pageName="Home" homeActive />,
    'on each other page': (
      <View style={{ gap: 16 }}>
        {['Gifts', 'Offers', 'Stores', 'Profile', 'Reels'].map((page) => (
          <DefaultFooter key={page} pageName={page} />
        ))}
      </View>
    ),
  },
  CustomCarousel: {
    numbered: carousel('numbered'),
    dotted: carousel('dotted'),
    'over a dark page': carousel('loginMode'),
    'one page, no markers': carousel('none', { data: PAGES.slice(0, 1) }),
  },
};
