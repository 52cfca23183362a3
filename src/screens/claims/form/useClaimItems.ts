import { useState } from 'react';
import type { Claim } from '@/features/claims/claim';
import { asBase64, type Transport } from '@/features/claims/photos';
import type { ClaimFormParams } from '@/navigation/routeParams';
import { showDialog } from '@/platform/dialog';
import { photosOf, type ClaimItem } from './claimItems';

const toUploadServer = (stem: string, index: number) => asBase64(() => `${stem}_${Date.now()}_${index}.png`);

/** The form's key, so that another claim starts with an empty form. */
export const keyOf = ({ mode, orderMini, orderItems }: ClaimFormParams) => JSON.stringify([mode, orderMini?.id, orderItems]);

/** The items of a form with their photos and issues. They are identified by position, as two items can be of the same product. */
export function useClaimItems({ orderItems, orderMini, orderDetails, custom_address }: ClaimFormParams) {
  const [items, setItems] = useState<ClaimItem[]>(Array.isArray(orderItems) ? orderItems : []);
  const [uploads, setUploads] = useState(0);

  const update = (index: number, partOf: (item: ClaimItem) => Partial<ClaimItem>) =>
    setItems((now) => now.map((item, place) => (place === index ? { ...item, ...partOf(item) } : item)));
  const handleDelete = (index: number, position: number) =>
    update(index, (item) => ({ selectedImages: photosOf(item).filter((_, place) => place !== position) }));

  /** Call it when she begins to add a photo, and what it returns when that has ended. */
  const beginUpload = () => {
    setUploads((count) => count + 1);
    return () => setUploads((count) => count - 1);
  };

  /** `reasons` is sent with each item. */
  const toClaim = (reasons?: unknown): Claim => ({
    lines: items.map((item) => ({ ...item, selectedReason: '', reasons, reason: item.issueText ?? undefined, images: item.selectedImages })),
    order: orderMini ?? { id: '' },
    details: orderDetails,
    pickup: custom_address,
    isFromForm: true,
  });

  return {
    items,
    isUploading: uploads > 0,
    beginUpload,
    transportFor: (index: number): Transport => toUploadServer(`${items[index].id}_${orderMini?.id}`, index),
    toClaim,
    change: (index: number, part: Partial<ClaimItem>) => update(index, () => part),
    addPhoto: (index: number, url: string) => update(index, (item) => ({ selectedImages: [...photosOf(item), url] })),
    confirmDeleteImage: (index: number, position: number) =>
      showDialog('Confirmation', 'Do you want to remove this image?', [
        { text: 'Yes', onPress: () => handleDelete(index, position) },
        { text: 'No', isCancel: true },
      ]),
  };
}

export type ClaimItems = ReturnType<typeof useClaimItems>;
