import { Pressable, StyleSheet, View } from 'react-native';
import { svgText } from '@/icons/picture';
import { line, solid, star } from '@/icons/shapes';
import { SvgText } from '@/platform/SvgText';
import { EDGE, FAINT, ORANGE } from '@/utils/colors';
import { testProps } from '@/utils/testProps';

type EdtiableRatingsProps = {
  /** From 0 to 5. */
  currentRating: number;
  /** Called with the number of the tapped star, counted from 1, and true. */
  onPress: (rating: number, isTapped: true) => void;
  /** The width of each star. */
  width?: number;
  /** The space after each star. */
  innerMargin?: number;
  /** The variant for the app's own rating prompt. */
  inAppReview?: boolean;
};

const STARS = [1, 2, 3, 4, 5];
const SHAPE = star([12, 12.6], 10.6, 5);

const picture = (body: string) => svgText({ width: 24, height: 24, body });
// The stroke rounds the star's points.
const filled = (colour: string) => picture(solid(SHAPE, colour) + line(SHAPE, 1.6, colour));
const LOOKS = {
  page: { chosen: filled(ORANGE), open: picture(line(SHAPE, 1.3, FAINT)) },
  prompt: { chosen: filled('#FFCCCB'), open: filled(EDGE) },
};

/** Five stars to tap. The caller keeps the rating. */
export function EdtiableRatings({ currentRating, onPress, width = 15, innerMargin = 0, inAppReview = false }: EdtiableRatingsProps) {
  const look = LOOKS[inAppReview ? 'prompt' : 'page'];
  return (
    <View role="radiogroup" aria-label="Rating" style={styles.row}>
      {STARS.map((number) => (
        <Pressable
          key={number}
          role="radio"
          aria-checked={number === currentRating}
          hitSlop={{ top: 12, bottom: 12, left: innerMargin / 2, right: innerMargin / 2 }}
          onPress={() => onPress(number, true)}
          style={{ marginRight: innerMargin }}
          {...testProps(`editbale_review_button_${number - 1}`)}
          accessibilityLabel={number === 1 ? '1 star' : `${number} stars`}>
          <SvgText xml={number <= currentRating ? look.chosen : look.open} width={width} height={width} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignSelf: 'center', marginTop: 10 } });
