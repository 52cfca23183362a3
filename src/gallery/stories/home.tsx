/*
 * Shows the pieces around the home page: its search header, loader and failure page, along with
 * ratings and prompts. The header stories pass sample settings through the same extraction that
 * page content uses, so they also exercise that step. Ratings keep their value in Stateful,
 * prompts are opened by a button, and other presses answer with a toast.
 */
import { View } from 'react-native';
import { InAppReviewModal, SelectGenderModal } from '@/components/prompts';
import { EdtiableRatings } from '@/components/ratings';
import { SearchComponentDisplay } from '@/features/topBar';
import { TavinPicture } from '@/features/topBar/TavinPicture';
import { FailedPage } from '@/screens/home/FailedPage';
import { NewLoader } from '@/screens/home/NewLoader';
import { RateButton } from '@/screens/orders/details/card/RateButton';
import { extractSearchHeaderConfig } from '@/utils/pageContent';
import { showAlert } from '@/utils/toast';
import { samplePicture } from '../pictures';
import { Stateful, opened, Shopper, type Stories } from '../story';

/**
 * Cart and wishes go to Shopper and the rest to the header. The spread comes after pageName and
 * opacity, so a story can override them, as the half scrolled one does with 0.5. The index
 * signature accepts other props without checking them.
 */
const Header = ({ cart, wishes, ...props }: { cart?: number; wishes?: number; [input: string]: unknown }) => (
  <Shopper cart={cart} wishes={wishes}>
    <SearchComponentDisplay pageName="Gallery" opacity={1} {...props} />
  </Shopper>
);

/**
 * Wraps the settings in a list with a single section, the form in which extractSearchHeaderConfig
 * expects to find them.
 */
const look = (search_header_config: object) =>
  extractSearchHeaderConfig([{ type: 'search_header_config', additional_data: { search_header_config } }]);
const BLUSH = look({ gradient: ['#FCDDE3', '#FFF1E9'], search_background: '#FFFFFF', search_border_color: '#F0B7C2', hamburger_color: '#6B2438' });
/**
 * Has a picture in place of the gradient colours and leaves out the border and hamburger colours,
 * so it also shows a look with only some of the settings.
 */
const PICTURE = look({ gradient_image: samplePicture(414, 110, '#EAE0F5'), search_background: '#FFFFFF' });

/**
 * Returns the render function that opened calls with close, with loading fixed beforehand. The
 * same modal thus serves both the idle and the saving story.
 */
function gender(loading: boolean) {
  return function Gender(close: () => void) {
    // Shows the choice before closing, since nothing is stored.
    const apply = (choice: string) => {
      showAlert(choice, true);
      close();
    };
    return <SelectGenderModal visible loading={loading} buttonTitle="Save and Earn" onClose={close} onApply={apply} />;
  };
}

/**
 * A header without dynamicConfig shows the plain look to compare the others with. The loader gets
 * a fixed height because it has no screen around it here.
 */
export const home: Stories = {
  SearchComponentDisplay: {
    plain: <Header />,
    'a page’s own look': <Header dynamicConfig={BLUSH} />,
    'scrolled half away': <Header dynamicConfig={BLUSH} opacity={0.5} />,
    'a picture behind': <Header dynamicConfig={PICTURE} />,
    'back arrow, nothing collected': <Header showBack cart={0} wishes={0} />,
    'without wishlist': <Header showBack showWish={false} />,
  },
  TavinPicture: {
    badge: (
      <View style={{ marginHorizontal: 16, flexDirection: 'row' }}>
        <TavinPicture onPress={() => showAlert('LoyaltyScreen', true)} />
      </View>
    ),
  },
  NewLoader: {
    loading: (
      <View style={{ height: 560 }}>
        <NewLoader />
      </View>
    ),
  },
  FailedPage: {
    failed: <FailedPage isTrying={false} onRetry={() => showAlert('Again', true)} />,
    trying: <FailedPage isTrying onRetry={() => {}} />,
  },
  EdtiableRatings: {
    page: <Stateful initial={3}>{(rating, rate) => <EdtiableRatings currentRating={rating} onPress={rate} width={24} innerMargin={12} />}</Stateful>,
    prompt: (
      <Stateful initial={4}>
        {(rating, rate) => <EdtiableRatings inAppReview currentRating={rating} onPress={rate} width={32} innerMargin={12} />}
      </Stateful>
    ),
  },
  RateButton: {
    'on an order': (
      <View style={{ marginHorizontal: 16 }}>
        <RateButton onPress={() => showAlert('Rate Now', true)} />
      </View>
    ),
  },
  Prompts: {
    rating: opened('Rate the app', (close) => <InAppReviewModal visible onClose={close} />),
    gender: opened('Add a gender', gender(false)),
    'gender being saved': opened('Saving', gender(true)),
  },
};
