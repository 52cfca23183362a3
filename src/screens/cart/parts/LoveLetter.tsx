import { useRemoteConfig } from '@/config/remoteConfig';
import { LoveLetterCheckbox } from '@/features/gifts/LoveLetterCheckbox';
import { useGo } from '@/navigation/go';
import type { Cart } from '../useCart';

/** Offered once the shop has letters to choose from. */
export function LoveLetter({ cart }: { cart: Cart }) {
  const go = useGo();
  const isOffered = useRemoteConfig().show_digital_love_letter === 'yes' && !cart.isLoyalty;
  // A letter that is switched on keeps its box, or nothing could switch it off.
  if (!cart.loveLetter && !(isOffered && cart.letterTemplates.length > 0)) return null;
  return (
    <LoveLetterCheckbox
      value={cart.loveLetter}
      onChange={cart.setLoveLetter}
      messages={cart.letterTemplates}
      handlePreview={(name) => go.push('LoveLetterPreviw', { data: { name, isFromCart: true } })}
    />
  );
}
