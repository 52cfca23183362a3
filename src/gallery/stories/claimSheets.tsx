/*
 * Opens the four claim sheets over the same three sample pieces of one order. They go through one
 * helper and differ just in the component passed to it.
 */
import { JewelleryRepairBottomSheet, ReplatingBottomSheets, ReturnBottomSheets, WarrantyBottomSheets } from '@/features/claims/sheets';
import { opened, Shopper, type Stories } from '../story';

/**
 * The pieces differ where a sheet may treat them differently: one has a quantity of 3, and one is
 * `blackListed`.
 */
const items = [
  { order_item_id: 1, id: 1, title: 'Silver Crescent Studs', price: 1299, quantity: 3 },
  { order_item_id: 2, id: 2, title: 'Rose Gold Heart Anklet', price: 1899, quantity: 1 },
  { order_item_id: 3, id: 3, title: 'Engraved Bar Pendant', price: 2499, quantity: 1, blackListed: true },
];

const REPLATING = { replatingPrice: 99, replatingInfo: { points: ['Re-plating costs ₹99 for each request.'] } };

/**
 * The type asks that a sheet accept the props of `ReplatingBottomSheets`, since all four are given
 * `REPLATING`. Closing and finishing both end the story.
 */
const sheet = (title: string, Sheet: typeof ReplatingBottomSheets) =>
  opened(title, (close) => (
    <Shopper>
      <Sheet visible items={items} orderMini={{ id: 1, name: '#ZX1' }} onClose={close} onFinish={close} {...REPLATING} />
    </Shopper>
  ));

export const claimSheets: Stories = {
  ReturnBottomSheets: { 'with a piece that stays': sheet('Open the return', ReturnBottomSheets) },
  WarrantyBottomSheets: { 'from the policy on': sheet('Open the warranty claim', WarrantyBottomSheets) },
  ReplatingBottomSheets: { 'paid for': sheet('Open the re-plating', ReplatingBottomSheets) },
  JewelleryRepairBottomSheet: { 'the reason with the photos': sheet('Open the repair', JewelleryRepairBottomSheet) },
};
