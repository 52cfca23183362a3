/*
 * Checks the feature icons through the props they hand to `SvgText`, which is mocked and draws
 * nothing. The tests cover the sizing rules, the choice of colour and picture, the payment logos,
 * and lastly the soundness of the SVG text across all families. `drawn` links them: it renders one
 * icon and returns the props of that render.
 */
import { render } from '@testing-library/react-native';
import type { ComponentType, ReactElement } from 'react';
import { parse } from 'react-native-svg';
import { SvgText } from '@/platform/SvgText';
import * as offerKinds from '../offerKinds';
import * as quickFilterChips from '../quickFilterChips';
import { featureIcons } from './all';
import { CheckedBoxIcon } from './checkBoxes';
import { RingTickIcon, ShareArrowIcon } from './marks';
import { BackArrowIcon, ChevronDownIcon, CircleChecked, PlusSquareIcon, WaveShape } from './navigation';
import { TrophyIcon } from './offerTags';
import { OrderDeliveredIcon } from './orderStatus';
import { PinkCoinIcon, UpiIcon } from './payment';
import { EarringsIcon } from './reels';

// The expected sizes below depend on this window; on it, 24 by 24 from the design becomes 20 by
// 21.
jest.mock('@/platform/device', () => ({ appWindow: { width: 360, height: 760 }, isTablet: false }));
jest.mock('@/platform/SvgText', () => ({ SvgText: jest.fn(() => null) }));

/**
 * Clearing the mock first ensures that the last call belongs to this icon. An icon that never
 * renders `SvgText` makes this throw.
 */
const drawn = (icon: ReactElement) => {
  jest.mocked(SvgText).mockClear();
  render(icon);
  return jest.mocked(SvgText).mock.lastCall![0];
};

// The rows with 0 pin down the difference between `||` and a default value: `BackArrowIcon` treats
// 0 as missing and scales its usual 14 to 12, while `RingTickIcon` keeps the 0.
test.each([
  ['a size from the design, scaled to the screen', () => <CheckedBoxIcon width={24} height={24} />, 20, 21],
  ['the usual size for a side of 0', () => <ChevronDownIcon width={0} height={20} />, 13, 17],
  ['two more on each side', () => <PinkCoinIcon width={0} height={0} />, 1, 1],
  ['a width alone', () => <BackArrowIcon size={0} />, 12, undefined],
  ['a square of 0, if that is given', () => <RingTickIcon size={0} />, 0, 0],
  ['the usual square', () => <RingTickIcon />, 15, 15],
  ['exactly the size given', () => <CircleChecked width={20} height={20} />, 20, 20],
  ['an exact size, the usual one for a missing side', () => <ShareArrowIcon width={30} />, 30, 19.795],
  ['an exact square', () => <TrophyIcon size={25.2} />, 25.2, 25.2],
  ['the usual square as wide as high', () => <TrophyIcon />, 12, 12],
  ['an exact width', () => <WaveShape width={360} />, 360, undefined],
  ['always the same box', () => <EarringsIcon width={90} height={90} />, 22, 27],
  ['the size of the picture', () => <OrderDeliveredIcon width={90} height={90} />, undefined, undefined],
])('an icon is drawn in %s', (_, icon, width, height) => {
  const props = drawn(icon());
  expect([props.width, props.height]).toEqual([width, height]);
});

test('a colour reaches every stroke, and the first flag that is set picks the picture', () => {
  const arrow = drawn(<PlusSquareIcon clr="#E9708A" width={24} height={24} />).xml;
  expect(arrow).toContain('stroke="#E9708A"');
  expect(arrow).not.toContain('currentColor');
  expect(drawn(<CheckedBoxIcon width={24} height={24} />).xml).toContain('fill="#1E1F20"');
  // The flags are passed in the opposite order to `looks`, to show that the order of the props
  // doesn't matter.
  expect(drawn(<CheckedBoxIcon isLoyalty isNew width={24} height={24} />).xml).toBe(drawn(<CheckedBoxIcon isNew width={24} height={24} />).xml);
  expect(drawn(<CheckedBoxIcon isLoyalty fill="red" width={24} height={24} />).xml).not.toContain('red');
  expect(drawn(<PlusSquareIcon isReturn clr="red" width={24} height={24} />).xml).not.toContain('red');
});

test('a payment app without a logo of its own is shown as Google Pay', () => {
  // `Paytm` shows that the case of the name counts, and `toString` that a name inherited by every
  // object isn't taken for a logo.
  for (const provider of ['gpay', 'Paytm', 'toString', undefined]) {
    jest.mocked(SvgText).mockClear();
    expect(render(<UpiIcon provider={provider} width={20} height={20} />).toJSON()).toMatchObject({ type: 'Image' });
    expect(SvgText).not.toHaveBeenCalled();
  }
  expect(drawn(<UpiIcon provider="paytm" width={40} height={20} />)).toMatchObject({ width: 40, height: 20 });
});

// `provider` is set for the sake of `UpiIcon`, which otherwise renders an `Image` and would leave
// `drawn` without a call.
test('every picture can be drawn', () => {
  const families = Object.values(featureIcons).flatMap((family) => Object.entries(family)) as [string, ComponentType<Record<string, unknown>>][];
  const texts = [
    ...families.flatMap(([name, Icon]) =>
      ['clr', 'isNew', 'isLoyalty', 'isReturn'].map((look) => [
        `${name} ${look}`,
        drawn(<Icon width={24} height={24} provider="phonepe" {...{ [look]: true }} />).xml,
      ]),
    ),
    ...Object.entries({ ...offerKinds, ...quickFilterChips }),
  ];
  const faulty = texts.filter(([, xml]) => {
    // Counts the definitions of each id that a paint refers to. Exactly one must exist: 0 means
    // that the gradient was left out, 2 that an id is used twice in one picture.
    const paints = [...xml.matchAll(/url\(#([^)]+)\)/g)].map(([, id]) => xml.split(`id="${id}"`).length - 1);
    return !parse(xml) || /NaN|undefined|null|Infinity/.test(xml) || paints.some((found) => found !== 1);
  });
  // Keeps the test from passing on an empty or badly shortened list.
  expect(texts.length).toBeGreaterThan(300);
  expect(faulty.map(([name]) => name)).toEqual([]);
});
