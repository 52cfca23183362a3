/*
 * Shows the waiting and failure states: full-screen notices, progress bars, spinners and
 * skeletons, with no data loading behind them. Whole-screen pieces are put in a box of fixed
 * height so that they fit among the other stories.
 */
import { ScrollView, View } from 'react-native';
import { Refusal } from '@/api/answers';
import { ScreenNotice } from '@/components/async';
import { SimpleHeader } from '@/components/headers';
import { BOSLoader, ListSkeleton, MinLoader, ProductGridSkeleton, ProductRailSkeleton, ProgressBar } from '@/components/spinners';
import type { Stories } from '../story';

/**
 * Whatever is taller than 420 is cut off. The const assertion keeps 'hidden' a literal type, which
 * the style prop requires.
 */
const screen = { height: 420, overflow: 'hidden' } as const;

/**
 * The error is optional: 'no answer' fails without one, while 'refused' passes a Refusal with its
 * own message. Retrying does nothing, so the status stays put.
 */
const notice = (status: 'loading' | 'failed', error?: unknown) => (
  <View style={screen}>
    <SimpleHeader title="Order Details" showBack />
    <ScreenNotice status={status} error={error} retry={() => undefined} />
  </View>
);

export const loaders: Stories = {
  ScreenNotice: { loading: notice('loading'), 'no answer': notice('failed'), refused: notice('failed', new Refusal('We couldn’t find this order')) },
  ProgressBar: {
    'start-up': (
      <View style={screen}>
        <ProgressBar />
      </View>
    ),
    'page load': (
      <View style={screen}>
        <ProgressBar isPageLoad />
      </View>
    ),
  },
  MinLoader: { usual: <MinLoader /> },
  BOSLoader: {
    "a product card's": (
      <View style={{ marginHorizontal: 16 }}>
        <BOSLoader width={180} height={180} radius={10} />
        <BOSLoader width={168} height={16} radius={6} marginTop={8} />
        <BOSLoader width={148} height={14} radius={6} marginTop={4} />
        <BOSLoader width={108} height={12} radius={6} marginTop={12} />
      </View>
    ),
  },
  ProductRailSkeleton: {
    usual: (
      <ScrollView horizontal keyboardShouldPersistTaps="handled">
        <ProductRailSkeleton />
      </ScrollView>
    ),
  },
  ProductGridSkeleton: { usual: <ProductGridSkeleton /> },
  ListSkeleton: { usual: <ListSkeleton /> },
};
