import { MoEAppStatus, MoEProperties } from 'react-native-moengage';
import type { Engagement } from './engagement';
import { givenValues, isGiven } from './givenValues';
import { MoEngage, pushClicks } from './moengage.real';

export const engagement: Engagement = {
  registerForPush: MoEngage.registerForPush,
  pushPermissionGranted: () => MoEngage.pushPermissionResponseAndroid(true),
  setupNotificationChannels: MoEngage.setupNotificationChannelsAndroid,
  // It started when it was loaded.
  init: () => undefined,
  appStatus: (status) => MoEngage.setAppStatus(status === 'install' ? MoEAppStatus.Install : MoEAppStatus.Update),

  onPushClick: pushClicks.subscribe,
  // The SDK was given them in `AppDelegate`, and tells that tap as a click too.
  launchOptions: async () => null,

  track(name, attributes) {
    const properties = new MoEProperties();
    givenValues(attributes).forEach(([key, value]) => properties.addAttribute(key, value));
    MoEngage.trackEvent(name, properties);
  },

  setAttribute(name, value) {
    if (isGiven(value)) MoEngage.setUserAttribute(name, value);
  },
  // The package takes anything but a text for a table of identities.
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
