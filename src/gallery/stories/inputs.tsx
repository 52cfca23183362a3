import { View } from 'react-native';
import { CountrySheet, IsdModal } from '@/components/countries';
import { DropdownComponent } from '@/components/dropdown';
import { GenericButton } from '@/components/buttons';
import { AnimatedInputBox, InputBox, MultiLine, ValueableInputBox } from '@/components/inputs';
import { HomeStaticsData } from '@/config/homeStatics';
import { BLUE, INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { samplePicture } from '../pictures';
import { Held, type Stories } from '../story';

// The countries on offer come with the static content.
HomeStaticsData.update({});

const inset = { marginHorizontal: 16 };
const SORTS = ['Most Recent', 'Top Reviews'];
const REASONS = ['Broken chain', 'Stone fell out', 'Lost its shine', 'Others'];

export const inputs: Stories = {
  InputBox: {
    empty: <Held initial="">{(value, change) => <InputBox Styles={inset} value={value} textChange={change} placeholder="Enter 10 digit phone number or email" testID="phone" />}</Held>,
    'title, prefix, note': <Held initial="1500">{(value, change) => <InputBox Styles={inset} title="highest price" prefix="₹" value={value} textChange={change} keyboardType="numeric" subText="Includes all taxes" subTextColor={BLUE} />}</Held>,
    'error until it has six digits': (
      <Held initial="12345">
        {(value, change) => <InputBox Styles={inset} placeholder="Pincode" value={value} textChange={change} maxLength={6} errorText={value.length < 6 ? 'Please enter a 6 digit pincode' : ''} />}
      </Held>
    ),
    'error, note and success at once': <InputBox Styles={inset} value="ABCDE1234" textChange={() => {}} subText="As printed on the card" errorText="One letter is missing" successText="Photo received" />,
    success: <Held initial="400001">{(value, change) => <InputBox Styles={inset} value={value} textChange={change} successText="Delivery by Friday" />}</Held>,
    'with action': <Held initial="ASHA20">{(value, change) => <InputBox Styles={inset} value={value} textChange={change} clickableText clickableTextTitle="APPLY" secondOnPress={() => showAlert('Applied', true)} />}</Held>,
    'action runs': <InputBox Styles={inset} value="ASHA20" textChange={() => {}} clickableText clickableTextTitle="APPLY" clickableLoading />,
    'action done, read-only': <InputBox Styles={inset} value="ASHA20" textChange={() => {}} clickableText clickableTextTitle="APPLY" clickableActive isEditable="no" />,
    'pictures at both ends': <Held initial="">{(value, change) => <InputBox Styles={inset} value={value} textChange={change} placeholder="Search a store" isImage imageSrc={samplePicture(40, 40)} isSecondImage secondImageSrc={samplePicture(40, 40, '#E6EEF7')} secondOnPress={() => showAlert('Pressed', true)} />}</Held>,
    'hidden letters': <Held initial="1234">{(value, change) => <InputBox Styles={inset} value={value} textChange={change} placeholder="PIN" secureTextEntry />}</Held>,
    'several lines': <Held initial="">{(value, change) => <InputBox Styles={inset} value={value} textChange={change} placeholder="How do you like the app?" multiline numberOfLines={3} />}</Held>,
  },
  AnimatedInputBox: {
    empty: <Held initial="">{(value, change) => <AnimatedInputBox Styles={inset} placeholder="First Name" value={value} textChange={change} activePlaceHolder={!!value} />}</Held>,
    filled: <Held initial="Asha">{(value, change) => <AnimatedInputBox Styles={inset} placeholder="First Name" value={value} textChange={change} activePlaceHolder={!!value} />}</Held>,
    'read-only': <AnimatedInputBox Styles={inset} placeholder="Email" value="asha@example.com" activePlaceHolder isEditable="no" />,
    error: <Held initial="">{(value, change) => <AnimatedInputBox Styles={inset} placeholder="Last Name" value={value} textChange={change} activePlaceHolder={!!value} errorText="Last name is needed to proceed" />}</Held>,
  },
  MultiLine: {
    'three lines at most': <MultiLine customStyle={inset} placeholder="Tell us what happened" maxLines={3} onChangeText={() => {}} />,
    'letters and digits only, one line': <MultiLine customStyle={inset} placeholder="Type your gift message here..." removeEmojis onChangeText={() => {}} />,
  },
  ValueableInputBox: {
    usual: <ValueableInputBox Styles={inset} title="Discount code" value="" placeholder="Enter code" clickableText clickableTextTitle="APPLY" />,
  },
  DropdownComponent: {
    plain: <View style={inset}><DropdownComponent options={['Single', 'Pair']} /></View>,
    'sort order': <View style={[inset, { alignItems: 'flex-end' }]}><DropdownComponent options={SORTS} isSortBy /></View>,
    "an anklet's style: shown once the cart confirms it": (
      <Held initial="Single">
        {(style, confirm) => (
          <View style={inset}>
            <DropdownComponent isAnklets options={['Single', 'Pair']} initialValue="Single" selectedVal={style} onValueChange={(option) => setTimeout(() => confirm(option), 800)} />
          </View>
        )}
      </Held>
    ),
    'full width, opens upwards': <View style={inset}><DropdownComponent options={REASONS} initialValue="Choose an options" isReplating /></View>,
  },
  CountrySheet: {
    "an address's country": (
      <Held initial="India">
        {(country, pick) => (
          <Held initial={false}>
            {(open, show) => (
              <View style={inset}>
                <GenericButton title={country} textColor="white" backgroundColor={INK} onPress={() => show(true)} />
                <CountrySheet visible={open} isCurrent={({ name }) => name === country} onSelect={({ name }) => pick(name)} onClose={() => show(false)} />
              </View>
            )}
          </Held>
        )}
      </Held>
    ),
  },
  IsdModal: {
    'opens from a button': (
      <Held initial="+91">
        {(code, pick) => (
          <Held initial={false}>
            {(open, show) => (
              <View style={inset}>
                <GenericButton title={`Dialling code ${code}`} textColor="white" backgroundColor={INK} onPress={() => show(true)} />
                <IsdModal visible={open} currentValue={code} onSelect={pick} onClose={() => show(false)} />
              </View>
            )}
          </Held>
        )}
      </Held>
    ),
  },
};
