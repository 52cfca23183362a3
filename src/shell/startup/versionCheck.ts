import { HomeApi } from '@/api/home';
import { basicCallToActionAlert, basicCallToActionAlertSingle } from '@/components/alerts/dialogs';
import { constants } from '@/config/constants';
import { settings } from '@/config/settings';
import { links } from '@/platform/links';

type Outcomes = {
  /** Called if this version may run: the loader can close. */
  finishLoading: () => void;
  /** Called if this version may not run any more: the loader must stay. */
  onUpdateRequired: () => void;
};

export const requestVersionCheck = () => HomeApi.versionCheck({ version: constants.versionNumber }).catch(() => null);

const openStorePage = () => links.open(settings.storePage).catch(() => undefined);

/** If the backend takes too long to answer, the shopper may use the app, but a later answer still counts. */
export async function handleVersion(request: ReturnType<typeof requestVersionCheck>, timeLimit: Promise<void>, outcomes: Outcomes): Promise<void> {
  const { finishLoading, onUpdateRequired } = outcomes;
  if ((await Promise.race([request, timeLimit])) === undefined) finishLoading();
  const answer = (await request)?.data;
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
