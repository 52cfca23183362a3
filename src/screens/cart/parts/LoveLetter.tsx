import { useRemoteConfig } from '@/config/remoteConfig';
import { LoveLetterCheckbox } from '@/features/gifts/LoveLetterCheckbox';
import { useGo } from '@/navigation/go';
import type { Cart } from '../useCart';

/** Shown only when the shop has letter templates. */
export function LoveLetter({ cart }: { cart: Cart }) {
  const go = useGo();
  const isOffered = useRemoteConfig().show_digital_love_letter === 'yes' && !cart.isLoyalty;
  // While a letter is switched on its checkbox stays, or the shopper couldn't switch it off.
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
