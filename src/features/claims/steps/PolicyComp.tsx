/*
 * Shows the policy for the given kind of return as a web page inside the sheet, above a link to
 * customer support and the button that leads on.
 */
import { StyleSheet, View } from 'react-native';
import { useGo } from '@/navigation/go';
import { WebPage } from '@/platform/WebPage';
import { responsiveHeight } from '@/utils/sizing';
import { policyUrl } from '../policies';
import { StepButton } from './parts';
import { TextLink } from './ReturnTypeSelection';

type PolicyProps = { returnMode: string; onPress: () => void; onClose: () => void };

/** "Next" never waits for the page, which may not load at all. */
export function PolicyComp({ returnMode, onPress, onClose }: PolicyProps) {
  const go = useGo();
  // The sheet is told to close before the Support screen is opened.
  const contactSupport = () => {
    onClose();
    go.to('Support');
  };
  return (
    <View style={styles.step}>
      <View style={styles.page}>
        <WebPage url={policyUrl(returnMode)} testID="claim_policy_page" />
      </View>
      <TextLink title="Contact Customer Support" testID="claim_support_link" onPress={contactSupport} />
      <StepButton onPress={onPress} />
    </View>
  );
}

/**
 * `page` fills what the link and the button leave over, which works only because the step has a
 * height of its own.
 */
const styles = StyleSheet.create({
  step: { height: responsiveHeight(85), flexShrink: 1 },
  page: { flex: 1 },
});
