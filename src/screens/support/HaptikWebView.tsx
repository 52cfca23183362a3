/*
 * Fills the screen with the chat's web page and lays a close button over its corner. The opening
 * is reported once on mount. The button leads to a dialog, and only the dialog's 'Yes' goes back.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { addPageOpenAnalytics } from '@/analytics/reports';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { settings } from '@/config/settings';
import { CloseIcon } from '@/icons/CloseIcon';
import { useGo } from '@/navigation/go';
import { showDialog } from '@/platform/dialog';
import { AboveKeyboard } from '@/platform/keyboard';
import { WebPage } from '@/platform/WebPage';
import { INK, MIST } from '@/utils/colors';

/** The support chat, a web page of an outside service. Closing it ends the conversation, so the close button asks first. */
export function HaptikWebView() {
  const go = useGo();
  useEffect(() => addPageOpenAnalytics('HaptikWebView'), []);
  // Showing the dialog changes nothing by itself. go.back is handed over uncalled and runs when
  // 'Yes' is pressed, while 'No' carries no handler.
  const askToLeave = () =>
    showDialog('Do you want to go back?', '', [
      { text: 'Yes', onPress: go.back },
      { text: 'No', isCancel: true },
    ]);
  return (
    <SafeAreaView style={styles.screen}>
      <AboveKeyboard style={styles.screen}>
        <View style={styles.corner}>
          <HeaderButton label="Close" testID="webview_back_button" onPress={askToLeave} style={styles.close}>
            <CloseIcon clr={INK} />
          </HeaderButton>
        </View>
        <WebPage testID="generic_webview" url={settings.haptikChatUrl} isStranger opensWindows />
      </AboveKeyboard>
    </SafeAreaView>
  );
}

/**
 * The corner is positioned absolutely, so the web page keeps the full height, and its zIndex holds
 * the button above the page, where it can still be pressed.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  corner: { position: 'absolute', top: 12, right: 14, zIndex: 1 },
  close: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: MIST },
});
