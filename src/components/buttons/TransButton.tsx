/*
 * Draws a button whose title sits on a plain, gradient or picture background, or, with
 * `isNewTransButton`, a title between a "−" and a "+" button. `TransButton` first works out the
 * shared outline, spacing and colours, then returns one of two trees. The usual tree leaves
 * presses, blocking and the busy state to `PressableFace`. In the split tree the background takes
 * no presses itself: `StepButtons` does, and it starts out blocked for a moment. Moving from one
 * variant to the other mounts new components, which is what starts that short block.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isTablet } from '@/platform/device';
import { Picture, type PictureSource } from '@/platform/Picture';
import { getDynamicHeight, getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { BackgroundWrapper } from '../BackgroundWrapper';
import { ButtonSpinner, PressableFace, type FaceBackground } from './PressableFace';

type Spaces = Pick<
  ViewStyle,
  'marginTop' | 'marginLeft' | 'marginRight' | 'marginHorizontal' | 'marginVertical' | 'marginBottom' | 'paddingVertical' | 'paddingHorizontal'
>;

type TransButtonProps = FaceBackground &
  Spaces & {
    title?: string;
    onPress?: () => void;
    testID?: string;
    /** The colour of the title and the border. */
    colorFlavor?: string;
    isBorder?: boolean;
    /**
     * Has no effect with `gradientColors` or `ctaImage`, as the face then gets `flexGrow` in place
     * of a colour.
     */
    backgroundColor?: string;
    width?: ViewStyle['width'];
    /**
     * 0 counts as not given and becomes 2; square corners have to come through `containerStyle`.
     */
    borderRadius?: number;
    containerStyle?: StyleProp<ViewStyle>;
    /** The title's style. */
    Styles?: StyleProp<TextStyle>;
    /**
     * Scaled with `getDynamicHeight`, whereas `lineHeight` is used exactly as passed.
     */
    fontSize?: number;
    lineHeight?: number;
    marginVerticalText?: number;
    iconSrc?: PictureSource | null;
    /** An icon component, for callers without an `iconSrc`. */
    icon?: ReactNode;
    /**
     * `imageSrc` is drawn only if this is true as well.
     */
    isImage?: boolean;
    imageSrc?: PictureSource | null;
    loading?: boolean;
    disabled?: boolean;
    /** The variant with the buttons "−" and "+" around the title. */
    isNewTransButton?: boolean;
    /**
     * Called by "−" in the split variant only; "+" calls `onPress`.
     */
    onRemove?: () => void;
  };

/** With larger letters, "−", the title and "+" wouldn't fit side by side into half the window. */
const LARGEST_TEXT = 1.2;

type StepButtonProps = { sign: string; label: string; side: 'left' | 'right'; blocked: boolean; testID?: string; onPress?: () => void };

/**
 * `accessibilityLabel` stands after the spread of `testProps`, so the spoken label wins over one
 * that the spread might contain. Without it a screen reader would have just the bare sign to read.
 */
function StepButton({ sign, label, side, blocked, testID, onPress }: StepButtonProps) {
  return (
    <Pressable
      role="button"
      disabled={blocked}
      onPress={onPress}
      style={({ pressed }) => [styles.step, styles[side], pressed && styles.stepPressed]}
      {...testProps(testID)}
      accessibilityLabel={label}>
      <Text maxFontSizeMultiplier={LARGEST_TEXT} style={styles.sign}>
        {sign}
      </Text>
    </Pressable>
  );
}

/**
 * Milliseconds for which newly mounted step buttons stay disabled. Presses in that time are
 * dropped, not kept for later.
 */
const FRESH_MS = 500;

/** "−" and "+" around the title. They appear where the shopper has just tapped, so they ignore the second tap of a double tap. */
function StepButtons({
  blocked,
  testID,
  onPress,
  onRemove,
  children,
}: { blocked: boolean; children: ReactNode } & Pick<TransButtonProps, 'testID' | 'onPress' | 'onRemove'>) {
  // True at every mount, not only at the first one, so the block starts again each time the pair
  // appears.
  const [isFresh, setFresh] = useState(true);
  // The empty dependency list keeps later renders, such as a new count in the title, from blocking
  // the buttons again. The cleanup stops the timer if the pair disappears within the 500 ms.
  useEffect(() => {
    const settling = setTimeout(() => setFresh(false), FRESH_MS);
    return () => clearTimeout(settling);
  }, []);
  // Both steps receive the same `testID`, so only their labels, "Remove one" and "Add one", tell
  // them apart.
  const step = { blocked: blocked || isFresh, testID };
  return (
    <>
      <StepButton {...step} sign="−" label="Remove one" side="left" onPress={onRemove} />
      {children}
      <StepButton {...step} sign="+" label="Add one" side="right" onPress={onPress} />
    </>
  );
}

/** A transparent or outlined button. Also used for "add to cart" and "buy now" on the product page. */
export function TransButton(props: TransButtonProps) {
  const { title, testID, colorFlavor = '#ffffff', Styles, loading = false, disabled = false, gradientColors, ctaImage, start, end } = props;
  const { marginTop, marginLeft, marginRight, marginHorizontal, marginVertical, marginBottom, paddingVertical, paddingHorizontal } = props;
  const hasBackground = !!gradientColors || !!ctaImage;

  // Later entries win. A `ctaImage` therefore removes the border and sets the radius to 5 even
  // with `isBorder`, and `containerStyle` can override everything before it. `marginBottom` falls
  // back to 16 for 0 as well as for undefined.
  const face = [
    styles.face,
    {
      width: props.width,
      borderRadius: props.borderRadius || 2,
      borderColor: colorFlavor,
      borderWidth: props.isBorder ? 1 : 0,
      ...{ marginTop, marginLeft, marginRight, marginHorizontal, marginVertical, paddingVertical, paddingHorizontal },
      marginBottom: marginBottom || 16,
    },
    // Grows to the height of an outlined button beside it.
    hasBackground ? styles.grown : { backgroundColor: props.backgroundColor ?? 'transparent' },
    !!ctaImage && styles.pictureFace,
    props.containerStyle,
  ];
  // Colours the spinner like the title. Only a plain style object is searched for a colour: `{
  // color: 'red' }` gives a red spinner, while `[{ color: 'red' }]` gives one in `colorFlavor`.
  // Black remains for an empty `colorFlavor`.
  const titleColor = (Styles && !Array.isArray(Styles) && (Styles as TextStyle).color) || colorFlavor || 'black';

  // Returns before the icons and `titleSize` are built, so `icon`, `iconSrc`, `imageSrc`,
  // `fontSize`, `lineHeight` and `marginVerticalText` do nothing here. `styles.split` comes after
  // `face`, hence its `flex` and `justifyContent` hold even against `containerStyle`.
  if (props.isNewTransButton) {
    return (
      <BackgroundWrapper gradientColors={gradientColors} imageSource={ctaImage} start={start} end={end} style={[face, styles.split]}>
        <StepButtons blocked={loading || disabled} testID={testID} onPress={props.onPress} onRemove={props.onRemove}>
          <View>
            <Text maxFontSizeMultiplier={LARGEST_TEXT} style={[styles.title, styles.count, { color: colorFlavor }, Styles]}>
              {title}
            </Text>
            {loading && (
              <View style={styles.splitSpinner}>
                <ButtonSpinner color={titleColor} marginLeft={0} />
              </View>
            )}
          </View>
        </StepButtons>
      </BackgroundWrapper>
    );
  }

  // The keys are needed because the icon and the picture are rendered as an array whose order
  // depends on the background: picture first on a gradient or image, icon first otherwise.
  const icon = props.iconSrc ? <Picture key="icon" bare source={props.iconSrc} contentFit="contain" style={styles.icon} /> : null;
  const picture = props.isImage && props.imageSrc ? <Picture key="picture" bare source={props.imageSrc} style={styles.picture} /> : null;
  // A `marginVerticalText` of 0 is kept, but a `fontSize` or `lineHeight` of 0 leaves the value
  // from `styles.title` in place. `Styles` is applied after this object and can override all of
  // it.
  const titleSize: TextStyle = {
    marginVertical: props.marginVerticalText ?? 10,
    color: colorFlavor,
    ...(props.fontSize ? { fontSize: getDynamicHeight(props.fontSize) } : null),
    ...(props.lineHeight ? { lineHeight: props.lineHeight } : null),
  };
  return (
    <PressableFace
      {...{ gradientColors, ctaImage, start, end }}
      onPress={props.onPress}
      blocked={disabled}
      busy={loading}
      testID={testID}
      label={title}
      style={face}
      outerStyle={styles.fill}>
      {props.icon}
      {hasBackground ? [picture, icon] : [icon, picture]}
      <Text style={[styles.title, titleSize, Styles]}>{title}</Text>
      {loading && <ButtonSpinner color={titleColor} />}
    </PressableFace>
  );
}

/**
 * How far each step reaches outwards past its place in the row. The outer padding grows by the
 * same amount, so the sign doesn't move: 7.5 of padding less 2.5 of negative margin leaves 5, the
 * same as the inner padding. Change these together.
 */
const STEP_REACH = responsiveWidth(2.5);

/**
 * `splitSpinner` is positioned absolutely, so the title and the steps stay where they are when
 * loading begins.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  face: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  grown: { flexGrow: 1 },
  pictureFace: { borderWidth: 0, borderRadius: 5 },
  title: {
    fontFamily: 'demi',
    fontSize: getDynamicHeight(16),
    lineHeight: isTablet ? undefined : getDynamicHeight(18),
    textAlign: 'center',
  },
  icon: { width: 20, height: 20, marginHorizontal: getDynamicWidth(8) },
  picture: { width: 22, height: 22, marginHorizontal: getDynamicWidth(8) },
  split: { flex: 1, justifyContent: 'space-between' },
  /** Otherwise a double click with the mouse would select the text. */
  count: { userSelect: 'none' },
  splitSpinner: { position: 'absolute', top: 0, bottom: 0, right: -responsiveWidth(5), justifyContent: 'center' },
  step: { alignSelf: 'stretch', minHeight: 44, justifyContent: 'center', paddingHorizontal: responsiveWidth(5) },
  left: { marginLeft: -STEP_REACH, paddingLeft: responsiveWidth(7.5), borderTopLeftRadius: 12, borderBottomLeftRadius: 12 },
  right: { marginRight: -STEP_REACH, paddingRight: responsiveWidth(7.5), borderTopRightRadius: 12, borderBottomRightRadius: 12 },
  stepPressed: { backgroundColor: '#FFA6BA' },
  sign: { fontFamily: 'demi', fontSize: getDynamicWidth(18), color: 'white' },
});
