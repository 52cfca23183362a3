import { useEffect, useState } from 'react';
import { OrderApi } from '@/api/orders';
import { appWindow, platform } from '@/platform/device';
import { deviceFacts } from '@/platform/deviceFacts';
import { network } from '@/platform/network';
import { position } from '@/platform/position';
import { store } from '@/store';
import { withTimeout } from '@/utils/withTimeout';

const POSITION_MS = 3000;
const LATE_AFTER_MS = 1000;

/** Undefined if it takes long. Only iOS asks for the permission here. */
async function quickPosition() {
  if (!(await (platform === 'ios' ? position.ask() : position.isAllowed()))) return undefined;
  return withTimeout(POSITION_MS, position.current());
}

const mebibytes = (bytes: number) => String(Math.round(bytes / 1048576));

async function deviceParams() {
  const [place, device, line] = await Promise.all([quickPosition().catch(() => undefined), deviceFacts(), network.connection()]);
  return {
    device_id: device.id,
    device_model: device.model,
    os_version: `${platform} ${device.systemVersion}`,
    simpl_device_manufacturer: device.manufacturer,
    simpl_device_model: device.model,
    simpl_platform: platform,
    simpl_ipa: line.ipAddress,
    simpl_dres: `${appWindow.width}, ${appWindow.height}`,
    simpl_can: line.carrier,
    simpl_amem: mebibytes(device.memory),
    simpl_adisk: mebibytes(device.freeDisk),
    simpl_pav: `com.simpl.${platform}`,
    user_agent: device.userAgent,
    ...(place && { simpl_ltln: `${place.latitude},${place.longitude}` }),
  };
}

async function isEligible(rupees: number): Promise<boolean> {
  const phone = store.getState().settings.userProfile?.phone ?? '';
  const answer = await OrderApi.getSimplEligibility({
    amount_in_paise: Math.round(rupees * 100),
    phone_number: phone,
    partner_session_id: Math.random().toString(36).slice(7),
    device_params: await deviceParams(),
  });
  // Simpl identifies people by their phone number. While the shop doesn't know it, the shopper may try.
  return !phone || answer.data.data?.data?.eligibility?.[0]?.status === 'eligible';
}

/** `awaited` for a second at most. After that it is `late`, whether an answer comes or not. */
export type SimplAnswer = 'awaited' | 'inTime' | 'late';

/** Whether Simpl would lend the shopper the bill's total; false until it has answered. */
export function useSimplEligibility(totalAmount: number | undefined): { isSimplEligible: boolean; simplAnswer: SimplAnswer } {
  const [eligibleFor, setEligibleFor] = useState<number>();
  const [simplAnswer, setAnswer] = useState<SimplAnswer>(totalAmount ? 'awaited' : 'late');
  useEffect(() => {
    const settle = (how: SimplAnswer) => setAnswer((now) => (now === 'awaited' ? how : now));
    const timer = setTimeout(() => settle('late'), LATE_AFTER_MS);
    if (totalAmount) {
      isEligible(totalAmount)
        .catch(() => false)
        .then((isAccepted) => {
          if (isAccepted) setEligibleFor(totalAmount);
          settle('inTime');
        });
    }
    return () => clearTimeout(timer);
  }, [totalAmount]);
  return { isSimplEligible: !!totalAmount && eligibleFor === totalAmount, simplAnswer };
}
