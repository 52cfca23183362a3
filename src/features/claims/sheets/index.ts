export { JewelleryRepairBottomSheet, ReturnBottomSheets, WarrantyBottomSheets } from './freeSheets';
export { ReplatingBottomSheets } from './ReplatingBottomSheets';
export type { ClaimSheetProps } from './useClaimSheet';
