/*
 * Builds the showcase entries for text inputs, dropdowns and country pickers as one nested map,
 * keyed by component and then by a label for the case. Most of the editable cases sit inside
 * Stateful, whose child function receives the current value and a setter, so typing goes out
 * through the change handler and comes back in through the value prop. Cases that only show a
 * fixed look pass a constant value and an empty handler, or none. The static content is filled
 * while the module loads, which puts it in place before a country picker is rendered.
 */
import { View } from 'react-native';
import { GenericButton } from '@/components/buttons';
import { CountrySheet, IsdModal } from '@/components/countries';
import { DropdownComponent } from '@/components/dropdown';
import { AnimatedInputBox, InputBox, MultiLine, ValueableInputBox } from '@/components/inputs';
import { HomeStaticsData } from '@/config/homeStatics';
import { BLUE, INK } from '@/utils/colors';
import { showAlert } from '@/utils/toast';
import { samplePicture } from '../pictures';
import { Stateful, type Stories } from '../story';

// The list of countries is part of the static content.
HomeStaticsData.update({});

/**
 * One object is shared by nearly all the cases, so it must never be changed in place. Inputs take
 * it as Styles and MultiLine as customStyle; the dropdowns and the picker buttons get it from a
 * View around them, and the sort case merges it with its own alignment in a style array.
 */
const inset = { marginHorizontal: 16 };
/**
 * Only the sort case uses these. It passes neither a starting value nor a change handler, so
 * nothing in this module keeps track of which order is picked.
 */
const SORTS = ['Most Recent', 'Top Reviews'];
/**
 * The dropdown that lists these starts with a prompt as its initialValue. That prompt is
 * deliberately absent from the array: it is text to show before a choice, and adding it here would
 * make it a reason that can be picked.
 */
const REASONS = ['Broken chain', 'Stone fell out', 'Lost its shine', 'Others'];

/**
 * The pincode case starts at "12345": its length 5 is below 6, so the error shows, and a sixth
 * character turns errorText into an empty string while maxLength stops a seventh. The animated
 * inputs derive activePlaceHolder from the text, so "" gives false and "Asha" gives true. The
 * anklet dropdown gets its new selectedVal only 800 ms after a pick, so until then it is still
 * told "Single". Both country pickers nest two Stateful wrappers, the outer for the choice and the
 * inner for visibility; onSelect stores only the choice, and hiding depends on onClose being
 * called.
 */
export const inputs: Stories = {
  InputBox: {
    empty: (
      <Stateful initial="">
        {(value, change) => (
          <InputBox Styles={inset} value={value} textChange={change} placeholder="Enter 10 digit phone number or email" testID="phone" />
        )}
      </Stateful>
    ),
    'title, prefix, note': (
      <Stateful initial="1500">
        {(value, change) => (
          <InputBox
            Styles={inset}
            title="highest price"
            prefix="₹"
            value={value}
            textChange={change}
            keyboardType="numeric"
            subText="Includes all taxes"
            subTextColor={BLUE}
          />
        )}
      </Stateful>
    ),
    'error until it has six digits': (
      <Stateful initial="12345">
        {(value, change) => (
          <InputBox
            Styles={inset}
            placeholder="Pincode"
            value={value}
            textChange={change}
            maxLength={6}
            errorText={value.length < 6 ? 'Please enter a 6 digit pincode' : ''}
          />
        )}
      </Stateful>
    ),
    'error, note and success at once': (
      <InputBox
        Styles={inset}
        value="ABCDE1234"
        textChange={() => {}}
        subText="As printed on the card"
        errorText="One letter is missing"
        successText="Photo received"
      />
    ),
    success: (
      <Stateful initial="400001">
        {(value, change) => <InputBox Styles={inset} value={value} textChange={change} successText="Delivery by Friday" />}
      </Stateful>
    ),
    'with action': (
      <Stateful initial="ASHA20">
        {(value, change) => (
          <InputBox
            Styles={inset}
            value={value}
            textChange={change}
            clickableText
            clickableTextTitle="APPLY"
            secondOnPress={() => showAlert('Applied', true)}
          />
        )}
      </Stateful>
    ),
    'action runs': <InputBox Styles={inset} value="ASHA20" textChange={() => {}} clickableText clickableTextTitle="APPLY" clickableLoading />,
    'action done, read-only': (
      <InputBox Styles={inset} value="ASHA20" textChange={() => {}} clickableText clickableTextTitle="APPLY" clickableActive isEditable="no" />
    ),
    'pictures at both ends': (
      <Stateful initial="">
        {(value, change) => (
          <InputBox
            Styles={inset}
            value={value}
            textChange={change}
            placeholder="Search a store"
            isImage
            imageSrc={samplePicture(40, 40)}
            isSecondImage
            secondImageSrc={samplePicture(40, 40, '#E6EEF7')}
            secondOnPress={() => showAlert('Pressed', true)}
          />
        )}
      </Stateful>
    ),
    'hidden letters': (
      <Stateful initial="1234">
        {(value, change) => <InputBox Styles={inset} value={value} textChange={change} placeholder="PIN" secureTextEntry />}
      </Stateful>
    ),
    'several lines': (
      <Stateful initial="">
        {(value, change) => (
          <InputBox Styles={inset} value={value} textChange={change} placeholder="How do you like the app?" multiline numberOfLines={3} />
        )}
      </Stateful>
    ),
  },
  AnimatedInputBox: {
    empty: (
      <Stateful initial="">
        {(value, change) => (
          <AnimatedInputBox Styles={inset} placeholder="First Name" value={value} textChange={change} activePlaceHolder={!!value} />
        )}
      </Stateful>
    ),
    filled: (
      <Stateful initial="Asha">
        {(value, change) => (
          <AnimatedInputBox Styles={inset} placeholder="First Name" value={value} textChange={change} activePlaceHolder={!!value} />
        )}
      </Stateful>
    ),
    'read-only': <AnimatedInputBox Styles={inset} placeholder="Email" value="asha@example.com" activePlaceHolder isEditable="no" />,
    error: (
      <Stateful initial="">
        {(value, change) => (
          <AnimatedInputBox
            Styles={inset}
            placeholder="Last Name"
            value={value}
            textChange={change}
            activePlaceHolder={!!value}
            errorText="Last name is needed to proceed"
          />
        )}
      </Stateful>
    ),
  },
  MultiLine: {
    'three lines at most': <MultiLine customStyle={inset} placeholder="Tell us what happened" maxLines={3} onChangeText={() => {}} />,
    'letters and digits only, one line': (
      <MultiLine customStyle={inset} placeholder="Type your gift message here..." removeEmojis onChangeText={() => {}} />
    ),
  },
  ValueableInputBox: {
    usual: <ValueableInputBox Styles={inset} title="Discount code" value="" placeholder="Enter code" clickableText clickableTextTitle="APPLY" />,
  },
  DropdownComponent: {
    plain: (
      <View style={inset}>
        <DropdownComponent options={['Single', 'Pair']} />
      </View>
    ),
    'sort order': (
      <View style={[inset, { alignItems: 'flex-end' }]}>
        <DropdownComponent options={SORTS} isSortBy />
      </View>
    ),
    "an anklet's style: shown once the cart confirms it": (
      <Stateful initial="Single">
        {(style, confirm) => (
          <View style={inset}>
            <DropdownComponent
              isAnklets
              options={['Single', 'Pair']}
              initialValue="Single"
              selectedVal={style}
              onValueChange={(option) => setTimeout(() => confirm(option), 800)}
            />
          </View>
        )}
      </Stateful>
    ),
    'full width, opens upwards': (
      <View style={inset}>
        <DropdownComponent options={REASONS} initialValue="Choose an options" isReplating />
      </View>
    ),
  },
  CountrySheet: {
    "an address's country": (
      <Stateful initial="India">
        {(country, pick) => (
          <Stateful initial={false}>
            {(open, show) => (
              <View style={inset}>
                <GenericButton title={country} textColor="white" backgroundColor={INK} onPress={() => show(true)} />
                <CountrySheet
                  visible={open}
                  isCurrent={({ name }) => name === country}
                  onSelect={({ name }) => pick(name)}
                  onClose={() => show(false)}
                />
              </View>
            )}
          </Stateful>
        )}
      </Stateful>
    ),
  },
  IsdModal: {
    'opens from a button': (
      <Stateful initial="+91">
        {(code, pick) => (
          <Stateful initial={false}>
            {(open, show) => (
              <View style={inset}>
                <GenericButton title={`Dialling code ${code}`} textColor="white" backgroundColor={INK} onPress={() => show(true)} />
                <IsdModal visible={open} currentValue={code} onSelect={pick} onClose={() => show(false)} />
              </View>
            )}
          </Stateful>
        )}
      </Stateful>
    ),
  },
};
