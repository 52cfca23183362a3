import { useEffect } from 'react';
import { View } from 'react-native';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { KEYS } from '@/config/storageKeys';
import { useGo } from '@/navigation/go';
import { keyValue } from '@/platform/keyValue';

/** Only the server's content can still open this route. It goes back at once, as profiles are created on "EditProfile". */
export default function CreateProfile() {
  const go = useGo();
  useEffect(() => {
    addPageOpenAnalytics('CreateProfile');
    keyValue.set(KEYS.openLoginPage, '').catch(() => undefined);
    go.back();
  }, [go]);
  return <View style={{ flex: 1, backgroundColor: 'white' }} />;
}
