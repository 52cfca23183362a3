import { useEffect } from 'react';
import { View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { KEYS } from '@/config/storageKeys';
import { keyValue } from '@/platform/keyValue';

/** Blank: only server content can still name this route. A profile is made on "EditProfile". */
export default function CreateProfile() {
  useEffect(() => {
    addPageOpenAnalytics('CreateProfile');
    keyValue.set(KEYS.openLoginPage, '').catch(() => undefined);
  }, []);
  return <View style={{ flex: 1, backgroundColor: 'white' }} />;
}
