/*
 * Shows customers' pictures of one product as a grid of tiles that loads further as it is
 * scrolled. The pages hold reviews, not pictures, so the loaded reviews are first flattened into
 * one list of images and then cut into rows. A tap opens the viewer with the images loaded so far.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListEnd, ScreenNotice, usePagedList } from '@/components/async';
import { Spinner } from '@/components/spinners/Spinner';
import { getReviewImages, MediaTile, tappedFirst } from '@/features/reviews';
import { useGo } from '@/navigation/go';
import type { ScreenProps } from '@/navigation/routes';
import { RowList } from '@/platform/RowList';
import { responsiveWidth } from '@/utils/sizing';
import { DarkPage } from './DarkPage';
import { fetchReviewPage, type ListedReview, type ReviewPage, type ReviewQuery } from './reviewPages';

const COLUMNS = 3;

/** All pictures and films that customers sent of one product. */
export function ReviewImageListScreen({ route }: ScreenProps<'ReviewImageListScreen'>) {
  const go = useGo();
  const id = route.params?.data?.id;
  const { items, status, error, isLast, list } = usePagedList<ReviewQuery, ListedReview, ReviewPage>(fetchReviewPage);
  // Asks only for reviews with images. Without an id no request is made.
  useEffect(() => {
    if (id !== undefined) list.load({ id, image_only: 'yes' });
  }, [list, id]);

  const images = getReviewImages(items);
  // Rounds up so that a partly filled row isn't lost: 7 images give 3 rows, with images 0 to 2, 3
  // to 5 and 6.
  const rows = Array.from({ length: Math.ceil(images.length / COLUMNS) }, (_, row) => ({
    key: String(row),
    kind: 'tiles',
    tiles: images.slice(row * COLUMNS, (row + 1) * COLUMNS),
  }));
  // The viewer gets the list rearranged around the tapped image, so it starts at index 0 and not
  // at the tile's own index.
  const renderRow = ({ tiles }: (typeof rows)[number]) => (
    <View style={styles.row}>
      {tiles.map(({ src, index }) => (
        <MediaTile
          key={index}
          src={src}
          style={styles.tile}
          onPress={() => go.push('ReviewImageScreen', { data: { images: tappedFirst(images, index), index: 0 } })}
        />
      ))}
    </View>
  );

  return (
    <DarkPage page="ReviewImageListScreen">
      {status === 'loading' || status === 'failed' ? (
        <ScreenNotice status={status} error={error} retry={list.refresh}>
          <View style={styles.waiting}>
            <Spinner size="small" color="white" />
          </View>
        </ScreenNotice>
      ) : (
        <RowList
          rows={rows}
          renderRow={renderRow}
          rowHeight={HEIGHT + GAP}
          onEndNear={list.loadMore}
          footer={<ListEnd status={status} isLast={isLast} loadMore={list.loadMore} />}
        />
      )}
    </DarkPage>
  );
}

/**
 * A row is one tile plus half a gap of padding above and below, which is the HEIGHT + GAP given as
 * rowHeight. Change them together.
 */
const HEIGHT = responsiveWidth(30);
const GAP = responsiveWidth(2.5);

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: responsiveWidth(3.75), paddingVertical: GAP / 2 },
  tile: { flex: 1, height: HEIGHT },
});
