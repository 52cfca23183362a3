import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';
import { LoadTimeData } from '@/analytics/reports';
import { onForbidden } from '@/api/client';
import { isSignedIn } from '@/api/identity';
import { showDisplayAlert } from '@/components/alerts/dialogs';
import { platform } from '@/platform/device';
import { GestureRoot } from '@/platform/GestureRoot';
import { KeyboardRoot } from '@/platform/keyboard';
import { facebookEvents } from '@/platform/vendors/facebookEvents';
import { logout } from '@/shopper/logout';
import { persistor, store } from '@/store';
import { onceInSight } from '@/utils/appInSight';
import { App } from './App';

onForbidden(() => {
  const wasSignedIn = isSignedIn();
  logout();
  // Guests have no login to lose, and one that another tab has replaced doesn't end here.
  if (!wasSignedIn || isSignedIn()) return;
  // Not a toast: the one of the failed request would replace it at once.
  onceInSight(() => showDisplayAlert('You have been logged out', 'Please log in again to see your cart and your orders.', 'OK'));
});

/** The app with its store. Nothing is rendered before the state of the last launch is restored. */
export function RuvoApp() {
  useEffect(() => {
    if (platform === 'android') facebookEvents.init();
    LoadTimeData.updateStartTime(Date.now());
  }, []);

  return (
    <Provider store={store}>
      <PersistGate persistor={persistor}>
        <GestureRoot style={styles.fill}>
          <KeyboardRoot>
            <App />
          </KeyboardRoot>
        </GestureRoot>
      </PersistGate>
    </Provider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
