/*
 * Shows the shared buttons in their looks and states: plain, with gradient, with a picture as
 * face, loading, disabled and split. Handlers come from `toast`, so a press that gets through is
 * visible as a message, and no story changes any data. Pictures are drawn by `samplePicture` and
 * need no server. Buttons that take `customStyles` or `boxStyles` get the side margin directly,
 * and many of the others stand in a View that has it.
 */
import { View, type ViewStyle } from 'react-native';
import { BlackButtonCustom, GenericButton, IconButton, ShiningButton, SupportButton, TransButton } from '@/components/buttons';
import { CornerCross } from '@/components/photos/CornerCross';
import { svgIcons } from '@/icons/registry';
import { FAINT, INK, LIGHT_PINK, LINE, MIST, PALE_PINK, PINK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { samplePicture } from '../pictures';
import type { Stories } from '../story';

/**
 * Shared by the gradient variants of three kinds of button, so that they can be compared in the
 * same colours. Other stories pass a list with a single colour, such as `['#fff']` or `[MIST]`, to
 * show that case too.
 */
const GRADIENT = [LIGHT_PINK, PINK];
/**
 * Spread into a larger style where a button takes one style object, as in `IconButton`, and put
 * first in an array where a View adds a row direction.
 */
const inset: ViewStyle = { marginHorizontal: 16 };
/**
 * Returns the handler instead of showing the message. The records below call `toast('Buy')` while
 * they are being built, so calling `showAlert` there directly would raise the toasts as soon as
 * the module loads.
 */
const toast = (what: string) => () => showAlert(what, true);

/**
 * Spread first in the `GenericButton` stories, so props written after it win. The disabled story,
 * for one, ends with `LINE` and `FAINT` in place of `PINK` and white, yet keeps the radius of 6
 * and the handler, so a press there shows whether `disabled` holds it back.
 */
const main = { customStyles: inset, textColor: 'white', backgroundColor: PINK, borderRadius: 6, onPress: toast('Pressed') };

/**
 * The wide faces suit the shape of a button: `samplePicture(760, 100)` takes a third of the
 * shorter side, about 33, and scales its gem by 33 / 20, about 1.67, in the middle of the strip;
 * the 40 by 40 icon gets a scale of about 0.67. The split button has two handlers, so 'More' and
 * 'Less' tell which half was pressed. `CornerCross` stands beside the loading button in one View,
 * not inside it, and so has a press of its own while the button has no handler.
 */
export const buttons: Stories = {
  GenericButton: {
    plain: <GenericButton {...main} title="Request OTP" testID="plain" />,
    gradient: <GenericButton {...main} title="Save Address" gradientColors={GRADIENT} />,
    'face from the server': <GenericButton {...main} title="Save Address" ctaImage={samplePicture(760, 100, '#F3B6C4')} textColor={INK} />,
    'loading, with gradient': <GenericButton {...main} title="Save Address" gradientColors={GRADIENT} loading />,
    'disabled, in the inactive colours of sign-in': <GenericButton {...main} title="Request OTP" disabled backgroundColor={LINE} textColor={FAINT} />,
    'bonus row': <GenericButton {...main} title="Place Order" showBonus leftText="Total" rightText="₹1,299" />,
    savings: <GenericButton {...main} title="Place Order" displaySaving saving="450" />,
    "a member's savings": <GenericButton {...main} title="Place Order" displaySaving saving="450" isZennoMember />,
  },
  TransButton: {
    outlined: (
      <View style={inset}>
        <TransButton title="View Order" colorFlavor={PINK} isBorder borderRadius={6} onPress={toast('Pressed')} />
      </View>
    ),
    'a pair over the foot of a product page': (
      <View style={[inset, { flexDirection: 'row', gap: 10 }]}>
        <TransButton title="Buy Now" colorFlavor={PINK} isBorder borderRadius={6} gradientColors={['#fff']} onPress={toast('Buy')} />
        <TransButton title="Add to Cart" borderRadius={6} gradientColors={GRADIENT} loading />
      </View>
    ),
    'with a picture': (
      <View style={inset}>
        <TransButton title="Try it on" colorFlavor={INK} isBorder borderRadius={6} iconSrc={samplePicture(40, 40)} onPress={toast('Pressed')} />
      </View>
    ),
    'face from the server': (
      <View style={[inset, { flexDirection: 'row' }]}>
        <TransButton title="Add to Cart" colorFlavor={INK} ctaImage={samplePicture(760, 90, '#F3B6C4')} onPress={toast('Pressed')} />
      </View>
    ),
    split: (
      <View style={[inset, { flexDirection: 'row' }]}>
        <TransButton isNewTransButton title="2 in Cart" borderRadius={6} gradientColors={GRADIENT} onPress={toast('More')} onRemove={toast('Less')} />
      </View>
    ),
  },
  ShiningButton: {
    usual: (
      <View style={inset}>
        <ShiningButton onPress={toast('Checkout')} />
      </View>
    ),
    loading: (
      <View style={inset}>
        <ShiningButton loading />
      </View>
    ),
    loyalty: (
      <View style={inset}>
        <ShiningButton isLoyalty title="CLAIM NOW" />
      </View>
    ),
    'in the colours of the server, without a lock': (
      <View style={inset}>
        <ShiningButton
          title="Pay ₹1,299"
          showIcon={false}
          width="100%"
          gradientColors={GRADIENT}
          checkOutStyles={{ styles: { fontSize: 18, fontColor: INK } }}
          onPress={toast('Checkout')}
        />
      </View>
    ),
    'greyed title, still pressable': (
      <View style={inset}>
        <ShiningButton isBuyNowDisable gradientColors={[MIST]} onPress={toast('Checkout')} />
      </View>
    ),
  },
  BlackButtonCustom: {
    usual: <BlackButtonCustom buttonText="Continue to Payment" Styles={{ marginBottom: 0 }} onPress={toast('Pressed')} />,
    loading: <BlackButtonCustom buttonText="Continue to Payment" Styles={{ marginBottom: 0 }} isLoading />,
    grey: <BlackButtonCustom buttonText="Continue to Payment" Styles={{ marginBottom: 0 }} greyMode isLoading />,
  },
  IconButton: {
    'icon and title': (
      <IconButton
        icon={svgIcons.getWhatsappXml()}
        title="Chat with us"
        boxStyles={{ ...inset, flexDirection: 'row', alignItems: 'center', gap: 10 }}
        titleStyles={{ fontFamily: 'demi' }}
        onPress={toast('Chat')}
      />
    ),
    'loading, in a column': (
      <IconButton
        icon={svgIcons.getCallXml()}
        title="Call"
        loading
        boxStyles={{ ...inset, alignSelf: 'flex-start', alignItems: 'center', padding: 12, gap: 6, borderRadius: 10, backgroundColor: INK }}
        titleStyles={{ fontFamily: 'demi', color: 'white' }}
      />
    ),
  },
  CornerCross: {
    'over a busy button': (
      <View style={inset}>
        <GenericButton title="Upload Image" textColor="white" backgroundColor={PINK} borderRadius={6} loading />
        <CornerCross label="Cancel the upload" onPress={toast('Cancelled')} />
      </View>
    ),
  },
  SupportButton: {
    'with icon and second line': (
      <SupportButton
        icon={svgIcons.getOffersBlueSvg()}
        title="Apply Coupon"
        subTitle="Best offer saves"
        greenSubText="₹250"
        onPress={toast('Open')}
      />
    ),
    'title alone': <SupportButton title="Talk to us" onPress={toast('Open')} />,
    'without a chevron, in colours': <SupportButton title="You saved ₹450" backgroundColor={PALE_PINK} textColor="#C4496A" hideRightIcon />,
    'can be removed': <SupportButton title="FLAT250" subTitle="Coupon applied" active onPress={toast('Open')} onRemove={toast('Removed')} />,
    loading: <SupportButton title="Gift Card" loading />,
  },
};
