import { MoEAppStatus, MoEProperties } from 'react-native-moengage';
import type { Engagement } from './engagement';
import { givenValues, isGiven } from './givenValues';
import { MoEngage, pushClicks } from './moengage.real';

export const engagement: Engagement = {
  registerForPush: MoEngage.registerForPush,
  pushPermissionGranted: () => MoEngage.pushPermissionResponseAndroid(true),
  setupNotificationChannels: MoEngage.setupNotificationChannelsAndroid,
  // `moengage.real` starts the SDK as soon as it is loaded.
  init: () => undefined,
  appStatus: (status) => MoEngage.setAppStatus(status === 'install' ? MoEAppStatus.Install : MoEAppStatus.Update),

  onPushClick: pushClicks.subscribe,
  // Not needed: the SDK gets them in `AppDelegate`, and reports that tap as a push click too.
  launchOptions: async () => null,

  track(name, attributes) {
    const properties = new MoEProperties();
    givenValues(attributes).forEach(([key, value]) => properties.addAttribute(key, value));
    MoEngage.trackEvent(name, properties);
  },

  setAttribute(name, value) {
    if (isGiven(value)) MoEngage.setUserAttribute(name, value);
  },
  // As text, since the package takes anything else for an object with several identities.
  setUniqueId: (id) => MoEngage.identifyUser(String(id)),
  setEmail: MoEngage.setUserEmailID,
  setPhone: MoEngage.setUserContactNumber,
  setUserName: MoEngage.setUserName,
  setFirstName: MoEngage.setUserFirstName,
  setLastName: MoEngage.setUserLastName,
  setBirthday(dob) {
    if (dob) MoEngage.setUserBirthday(dob);
  },
  logout: MoEngage.logout,
};
