/*
 * Checks which message `faultOfItems` gives for items with too few photos or no reason, with a
 * limit of six photos per item.
 */
import { faultOfItems, type ClaimItem } from './claimItems';

const item = (photos: number, issueTextValue?: string, sku = 'R1'): ClaimItem => ({
  ...{ id: 1, order_item_id: 1, title: 'Ring', sku, issueTextValue },
  issueText: issueTextValue && 'Damaged - Broke',
  selectedImages: Array(photos).fill('photo'),
});

// Missing photos are reported before a missing reason. 'Small$$::9' asks for nine photos, but the
// limit lowers that to six. 'It pinches' has no separator and so no count: one photo is needed,
// and the message names no item.
test.each([
  ['an issue that needs no photo', [item(0, 'Broke$$::0')], undefined],
  ['one photo missing for the second item', [item(0, 'Broke$$::0'), item(1, 'Small$$::2')], 'Upload atleast 2 images for "Ring"'],
  ['more photos required than can be added', [item(6, 'Small$$::9')], undefined],
  ['her own words without a photo', [item(0, 'It pinches')], 'Upload atleast 1 images'],
  ['neither issue nor photo', [item(0)], 'Upload atleast 1 images for "Ring"'],
  ['a photo without an issue', [item(1)], 'Please select reason'],
  ['a free gift with a photo', [item(1, undefined, 'FREEGIFT')], undefined],
])('%s', (_, items, fault) => expect(faultOfItems(items, 6)).toBe(fault));
