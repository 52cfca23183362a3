import { HomeApi } from '@/api/home';
import { basicCallToActionAlert, basicCallToActionAlertSingle } from '@/components/alerts/dialogs';
import { links } from '@/platform/links';
import { constants } from '@/config/constants';
import { settings } from '@/config/settings';

type Outcomes = {
  /** This version may run: leave the loader. */
  finishLoading: () => void;
  /** Only the store page helps: stay on the loader. */
  onUpdateRequired: () => void;
};

export const askForVersion = () => HomeApi.versionCheck({ version: constants.versionNumber }).catch(() => null);

const openStorePage = () => links.open(settings.storePage).catch(() => undefined);

/** A backend that is silent for too long lets the shopper in; what it says later still counts. */
export async function heedVersion(question: ReturnType<typeof askForVersion>, patience: Promise<void>, outcomes: Outcomes): Promise<void> {
  const { finishLoading, onUpdateRequired } = outcomes;
  if ((await Promise.race([question, patience])) === undefined) finishLoading();
  const answer = (await question)?.data;
  // An answer that isn't the backend's own (an empty one, a proxy's page, half a JSON) says nothing about the version.
  const isRefused = answer?.success === false || (answer?.success !== true && answer?.data === true);
  if (!isRefused) return finishLoading();
  const message = answer.message ?? '';
  if (answer.data === true) {
    onUpdateRequired();
    return basicCallToActionAlertSingle('App Update', message, 'Update', openStorePage);
  }
  basicCallToActionAlert('App Update', message, 'Later', 'Update', finishLoading, openStorePage);
}
