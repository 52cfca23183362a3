/*
 * Shows an alert as a card over a dimmed screen, with a title, a message, a list of products and
 * up to two buttons. Whether it is visible is its own state, set from `displayAlert` on mounting
 * and cleared by the close button. The two action buttons just run the caller's functions, and the
 * caller then takes the alert away by no longer rendering it. `customActionAlert` wraps the same
 * component for calls with positional arguments.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CloseIcon } from '@/icons/CloseIcon';
import { SvgText } from '@/platform/SvgText';
import { INK, MIST } from '@/utils/colors';
import { testProps } from '@/utils/testProps';
import { CachedImage } from '../pictures/CachedImage';
import { ModalWindow } from '../windows/ModalWindow';
import { GIFT, HEART } from './pictures';

type Action = () => void;
/**
 * `hideOos` has to be exactly `true` to hide the "Out Of Stock" line; a product without the field
 * shows it.
 */
type Product = { source?: string | null; title?: string | null; hideOos?: boolean };

type CustomAlertProps = {
  /** Only its first value counts: to close the alert, the caller stops rendering it. */
  displayAlert?: boolean;
  displayAlertIconSide?: boolean;
  /**
   * Replaces the whole head with the gift and a centred title. `displayAlertIconSide`, `showTitle`
   * and `displayClose` then have no effect, so such an alert needs a button of its own.
   */
  displayAlertIconAbove?: boolean;
  alertTitleText?: string;
  /**
   * An empty text draws nothing, so no gap is left above the buttons.
   */
  alertMessageText?: string;
  /**
   * This flag alone decides whether the button exists: a text without it isn't shown, and the flag
   * without a text gives an empty button.
   */
  displayPositiveButton?: boolean;
  positiveButtonText?: string;
  displayNegativeButton?: boolean;
  negativeButtonText?: string;
  displayClose?: boolean;
  /**
   * Pressing doesn't hide the alert. The function must change the caller's state so that the alert
   * is no longer rendered.
   */
  onPressPositiveButton?: Action;
  onPressNegativeButton?: Action;
  displayProducts?: boolean;
  /**
   * Anything but an array, such as `null`, leaves the list out even when `displayProducts` is set.
   */
  products?: Product[] | null;
  showTitle?: boolean;
  /**
   * Runs for the close button only, not for the two action buttons or for going back.
   */
  onClose?: Action;
};

/** Going back doesn't close an alert; only its own buttons do. */
const ignoreBack = () => {};

/**
 * The label is set after the spread of `testProps`, so screen readers get the button's title
 * whatever that call returns.
 */
function AlertButton({ title, id, onPress }: { title?: string; id: string; onPress?: Action }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      {...testProps(id)}
      accessibilityLabel={title}>
      <Text style={styles.buttonText}>{title}</Text>
    </Pressable>
  );
}

function ProductRow({ source, title, hideOos }: Product) {
  return (
    <View style={styles.product}>
      <CachedImage uri={source} style={styles.productPicture} />
      <View style={styles.productTexts}>
        <Text style={styles.productTitle} numberOfLines={2}>
          {title}
        </Text>
        {hideOos !== true && <Text style={styles.outOfStock}>Out Of Stock</Text>}
      </View>
    </View>
  );
}

export function CustomAlertComponent(props: CustomAlertProps) {
  const { displayAlertIconSide, displayAlertIconAbove, alertTitleText, displayClose, displayProducts, products, showTitle = true, onClose } = props;
  // Without a strict `true` at mounting the alert stays hidden. Showing it again after that, or
  // after it was closed, takes a new mount, for example under another `key`.
  const [visible, setVisible] = useState(props.displayAlert === true);
  // The caller is told first, then the alert hides itself. It therefore goes away even if the
  // caller does nothing in `onClose` and keeps rendering it.
  const close = () => {
    onClose?.();
    setVisible(false);
  };
  // Must stay below `useState`: React needs the same hooks to run in every render.
  if (!visible) return null;
  // The window needs a name even without a title. `||` also replaces an empty string, which `??`
  // would let through as the label.
  return (
    <ModalWindow visible isUrgent label={alertTitleText || 'Alert'} onClose={ignoreBack}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          {displayAlertIconAbove ? (
            <View style={styles.giftHead}>
              <SvgText xml={GIFT} />
              <Text style={[styles.title, styles.centredText]}>{alertTitleText}</Text>
            </View>
          ) : (
            <View style={styles.head}>
              {displayAlertIconSide && <SvgText xml={HEART} />}
              {showTitle && <Text style={[styles.title, styles.sideTitle]}>{alertTitleText}</Text>}
              {displayClose && (
                <Pressable
                  role="button"
                  onPress={close}
                  hitSlop={12}
                  style={({ pressed }) => [styles.close, pressed && styles.pressed]}
                  {...testProps('custom_alert_close')}
                  accessibilityLabel="Close">
                  <CloseIcon clr={INK} size={20} />
                </Pressable>
              )}
            </View>
          )}
          {!!props.alertMessageText && <Text style={[styles.message, displayAlertIconAbove && styles.centredText]}>{props.alertMessageText}</Text>}
          {displayProducts && Array.isArray(products) && (
            <ScrollView style={styles.products}>
              {products.map((product, index) => (
                <ProductRow key={index} {...product} />
              ))}
            </ScrollView>
          )}
          <View style={styles.buttons}>
            {props.displayPositiveButton && (
              <AlertButton title={props.positiveButtonText} id="custom_alert_positive_action" onPress={props.onPressPositiveButton} />
            )}
            {props.displayNegativeButton && (
              <AlertButton title={props.negativeButtonText} id="custom_alert_negative_action" onPress={props.onPressNegativeButton} />
            )}
          </View>
        </View>
      </View>
    </ModalWindow>
  );
}

/** Not in use. `CustomAlertComponent` for callers that pass its props by position. They render it only while it is open. */
export function customActionAlert(
  displayAlert?: boolean,
  displayAlertIconSide?: boolean,
  displayAlertIconAbove?: boolean,
  alertTitleText?: string,
  alertMessageText?: string,
  displayPositiveButton?: boolean,
  positiveButtonText?: string,
  displayNegativeButton?: boolean,
  negativeButtonText?: string,
  displayClose?: boolean,
  onPressPositiveButton?: Action,
  onPressNegativeButton?: Action,
  displayProducts?: boolean,
  products?: Product[] | null,
  showTitle = true,
  onClose?: Action,
) {
  // The order of the sixteen parameters is the contract: two swapped flags or texts would still
  // compile. The names are put back here, so a new prop has to be added both to the parameters and
  // to this object. The function has no hooks of its own; the visible state lives in the component
  // that it returns.
  return (
    <View style={styles.host}>
      <CustomAlertComponent
        {...{
          displayAlert,
          displayAlertIconSide,
          displayAlertIconAbove,
          alertTitleText,
          alertMessageText,
          displayPositiveButton,
          positiveButtonText,
          displayNegativeButton,
          negativeButtonText,
          displayClose,
          onPressPositiveButton,
          onPressNegativeButton,
          displayProducts,
          products,
          showTitle,
          onClose,
        }}
      />
    </View>
  );
}

/**
 * The card is at most 86% of the height, and the product list may shrink but not grow, so a long
 * list scrolls while the buttons stay in view. The `marginRight` of -12 on `buttons` cancels the
 * 12 of padding in the last button, which lines its text up with the card's inner edge. `box-none`
 * on `host` lets touches beside its children through to the screen below.
 */
const styles = StyleSheet.create({
  host: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000088' },
  card: { width: '90%', maxHeight: '86%', padding: 20, paddingBottom: 8, borderRadius: 10, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  giftHead: { alignItems: 'center', gap: 10 },
  title: { fontFamily: 'demi', fontSize: 20, lineHeight: 26, color: 'black' },
  sideTitle: { flex: 1, textAlign: 'justify' },
  centredText: { textAlign: 'center' },
  close: { marginLeft: 'auto' },
  message: { marginTop: 10, fontFamily: 'reg', fontSize: 14, lineHeight: 20, color: '#00000099' },
  products: { flexGrow: 0, flexShrink: 1 },
  product: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 14 },
  productPicture: { width: 65, height: 65, borderRadius: 8 },
  productTexts: { flex: 1, gap: 4 },
  productTitle: { fontFamily: 'demi', fontSize: 14, lineHeight: 19, color: 'black' },
  outOfStock: { fontFamily: 'demi', fontSize: 14, color: 'rgba(255, 142, 167, 1)' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap', gap: 8, marginTop: 12, marginRight: -12 },
  button: { minWidth: 64, minHeight: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  buttonText: { fontFamily: 'demi', fontSize: 14, color: 'black' },
  pressed: { backgroundColor: MIST },
});
