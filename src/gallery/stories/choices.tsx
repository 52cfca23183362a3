/*
 * Shows tick boxes, radio buttons and titles with a box. `CheckComp` and `Title` are told their
 * value from outside, so `Stateful` holds it and passes the setter back in, which lets a press
 * change what is seen. The radio groups get their data and run without such a holder, and the
 * single `RadioButton` pieces are fixed pictures of their states.
 */
import { View } from 'react-native';
import { CheckComp, RadioButton, RadioButtonRN, Title } from '@/components/choices';
import { PALE_PINK, PINK } from '@/utils/colors';
import { samplePicture } from '../pictures';
import { Stateful, type Stories } from '../story';

const REASONS = [{ label: 'It does not fit' }, { label: 'It looks different', label1: 'Colour, size or finish' }, { label: 'Others' }];
const tight = { marginBottom: 0 };
/**
 * Every call makes a `Stateful` of its own, so ticking one variant leaves the others alone.
 * `props` is spread last and can replace the defaults: `{ title: '' }` takes the place of 'Silver
 * rings' to show the box alone.
 */
const check = (initial: boolean, props: object = {}) => (
  <Stateful initial={initial}>
    {(active, setActive) => <CheckComp title="Silver rings" active={active} setActive={setActive} customStyles={tight} {...props} />}
  </Stateful>
);

/**
 * In the `Title` stories, `defaultChecked` receives the held value on each render and `useIt` is
 * the setter. The wallet starts from `true as boolean`, which keeps the type of the state wide
 * enough for it to become false as well.
 */
export const choices: Stories = {
  CheckComp: {
    'not ticked': check(false),
    ticked: check(true),
    'new look': check(true, { isNew: true }),
    'new look, not ticked': check(false, { isNew: true }),
    loyalty: check(true, { isLoyalty: true }),
    radio: check(true, { isRadio: true }),
    'radio, not chosen': check(false, { isRadio: true }),
    'box alone': check(true, { title: '' }),
  },
  RadioButton: {
    'not chosen, chosen, loyalty, large': (
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 20, marginHorizontal: 16 }}>
        <RadioButton />
        <RadioButton active />
        <RadioButton active isLoyalty />
        <RadioButton active size={40} />
      </View>
    ),
  },
  RadioButtonRN: {
    cards: (
      <RadioButtonRN
        data={REASONS}
        initial={2}
        activeColor={PINK}
        boxActiveBgColor={PALE_PINK}
        style={{ marginHorizontal: 16 }}
        animationTypes={['pulse']}
      />
    ),
    'the dot turns and shakes; a picture for a dot': (
      <View style={{ flexDirection: 'row', marginHorizontal: 16 }}>
        <RadioButtonRN data={REASONS} box={false} activeColor={PINK} style={{ flex: 1 }} animationTypes={['rotate', 'shake']} />
        <RadioButtonRN data={REASONS} box={false} icon={samplePicture(40, 40)} style={{ flex: 1 }} animationTypes={['zoomIn']} />
      </View>
    ),
    rows: <RadioButtonRN data={REASONS} box={false} circleSize={12} activeColor={PINK} style={{ marginHorizontal: 16 }} />,
  },
  Title: {
    plain: <Title title="Payment method" />,
    'with box': (
      <Stateful initial={false}>
        {(checked, change) => <Title title="Same as shipping address" showCheck defaultChecked={checked} useIt={change} />}
      </Stateful>
    ),
    wallet: (
      <Stateful initial={true as boolean}>
        {(checked, change) => (
          <View style={{ marginHorizontal: 16 }}>
            <Title title="RUVO Wallet" forWallet showCheck defaultChecked={checked} useIt={change} />
          </View>
        )}
      </Stateful>
    ),
  },
};
