import { useEffect } from 'react';
import { View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { KEYS } from '@/config/storageKeys';
import { useGo } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';

/** Only server content can still name this route, and it has nothing to show: a profile is made on "EditProfile". */
export default function CreateProfile() {
  const go = useGo();
  useEffect(() => {
    addPageOpenAnalytics('CreateProfile');
    keyValue.set(KEYS.openLoginPage, '').catch(() => undefined);
    go.back();
  }, [go]);
  return <View style={{ flex: 1, backgroundColor: 'white' }} />;
}
