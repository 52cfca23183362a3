import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Confirm } from '@/components/alerts';
import { TopTabBar } from '@/components/headers';
import { DarkButton, GUTTER } from '@/features/claims/parts';
import { useGo } from '@/navigation/go';
import { FieldScroll } from '@/platform/keyboard';
import { LINE, PAPER } from '@/utils/colors';
import { height } from '@/utils/sizing';
import { PolicyCheck } from '../PolicyCheck';
import type { Sections } from './useSections';
import type { Submit } from './useSubmit';

type ClaimFormProps = {
  sections: Sections;
  /** Each section under the label of its tab. */
  parts: Record<string, ReactNode>;
  submit: Submit;
  onPress: (isAccepted: boolean) => void;
  /** The button's title while nothing is being sent. */
  title: string;
  buttonId?: string;
  /** The name of the policy that must be accepted first. */
  policy?: string;
  /** The title of the alert that says that no courier can come. */
  alertTitle: string;
};

/** The frame of the one-page forms: tabs above the scrolling sections, and a button that shows the current step while sending. */
export function ClaimForm({ sections, parts, submit, onPress, title, buttonId = 'warranty_action_button', policy, alertTitle }: ClaimFormProps) {
  const { active, strip, form, handleOnLayout, handleScroll, scrollTabBarTo } = sections;
  const go = useGo();
  const [isTicked, setTicked] = useState(false);
  const isAccepted = isTicked || !policy;
  const toOrders = () => {
    submit.dismiss();
    go.to('MyOrders');
  };
  return (
    <>
      <TopTabBar data={Object.keys(parts)} activeIndex={active} onPress={scrollTabBarTo} customRef={strip} />
      <FieldScroll
        ref={form}
        clearance={2 * GUTTER}
        onScroll={handleScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={styles.background}
        contentContainerStyle={styles.content}>
        {Object.entries(parts).map(([label, part], index) => (
          <View key={label} onLayout={(event) => handleOnLayout(index, event)} style={styles.section}>
            {part}
          </View>
        ))}
      </FieldScroll>
      <View style={styles.footer}>
        {!!policy && <PolicyCheck policy={policy} isAccepted={isTicked} onChange={setTicked} />}
        <DarkButton
          testID={buttonId}
          title={submit.step ?? title}
          backgroundColor={isAccepted ? 'black' : 'lightgrey'}
          loading={submit.isBusy}
          onPress={() => onPress(isAccepted)}
        />
      </View>
      {submit.ending?.status === 'refused' && <Confirm title={alertTitle} message={submit.ending.message} yes={['Ok', toOrders]} />}
    </>
  );
}

const styles = StyleSheet.create({
  background: { backgroundColor: PAPER },
  content: { paddingBottom: height / 2 },
  section: { paddingTop: 8 },
  footer: { paddingHorizontal: GUTTER, paddingVertical: GUTTER * 0.6, borderTopWidth: 1, borderTopColor: LINE },
});
