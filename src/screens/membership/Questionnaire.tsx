/*
 * Greets a new member and shows the current question with its options as round pictures. The state
 * lives in useQuestionnaire, which supplies the question, the chosen options and the handlers,
 * while this code only draws them and reports taps. A notice takes the question's place while the
 * questions aren't ready, and the button stays below in both cases. The parent's onAnswered
 * callback goes straight to the hook.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { ZennoQuestionOption } from '@/api/user';
import { AppText } from '@/components/AppText';
import { ScreenNotice } from '@/components/async';
import { CachedImage } from '@/components/pictures';
import { settings } from '@/config/settings';
import { TickDiscIcon } from '@/icons/features/marks';
import { FAINT, LINE } from '@/utils/colors';
import { getDynamicWidth, responsiveHeight } from '@/utils/sizing';
import { testProps } from '@/utils/testProps';
import { MemberFoot } from './Foot';
import { useQuestionnaire } from './useQuestionnaire';

const DARK_RED = '#951B3C';
const PICTURE = getDynamicWidth(58);

type OptionProps = ZennoQuestionOption & { isSelected: boolean; onPress: () => void };

/**
 * The ring around the picture has a border in both states, transparent until the option is
 * selected. Selecting therefore changes only its colour, and the picture doesn't shift.
 */
const Option = ({ name, imageUrl, isSelected, onPress }: OptionProps) => (
  <Pressable
    {...testProps(`zenno_questions_${name}`)}
    role="checkbox"
    accessibilityLabel={name}
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.option}>
    <View style={[styles.ring, isSelected && styles.chosenRing]}>
      <CachedImage uri={imageUrl} style={styles.picture} />
      {isSelected && <TickDiscIcon width={18} height={18} style={styles.tick} />}
    </View>
    <AppText font={isSelected ? 'demi' : 'reg'} size={13} align="center">
      {name}
    </AppText>
  </Pressable>
);

/** Welcomes a new member and asks what she likes, one question at a time. */
export function Questionnaire({ onAnswered }: { onAnswered: (asksBirthday: boolean) => void }) {
  // The chosen list holds option positions, not names, so options with equal names remain
  // distinct. The question's position counts from 0 and is shown plus one. It is also the key of
  // the options box, which makes React build fresh options for each new question instead of
  // reusing the old ones.
  const { questions, question, position, isLast, chosen, handleSelectedOptions, handleNextQuestion } = useQuestionnaire(onAnswered);
  // Without a choice the button is only tinted. Its onPress stays attached, so whether a tap moves
  // on is decided in handleNextQuestion.
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <CachedImage uri={`${settings.mediaUrl}ostra-response-banner.png`} contentFit="contain" fallback={null} style={styles.welcome} />
        <AppText role="heading" font="bold" size={16} align="center" style={styles.greeting}>
          Congratulations! and Welcome to the Family
        </AppText>
        {questions.status !== 'ready' && <ScreenNotice {...questions} />}
        {question && (
          <View style={styles.section}>
            <AppText font="demi" size={15} style={styles.lead}>
              Let&apos;s personalize your RUVO experience
            </AppText>
            <View style={styles.question}>
              <AppText aria-live="polite" font="bold" size={15} color="white">
                {position + 1}. {question.q}
              </AppText>
            </View>
            <View key={position} style={styles.options}>
              {question.options.map((option, at) => (
                <Option key={at} {...option} isSelected={chosen.includes(at)} onPress={() => handleSelectedOptions(at)} />
              ))}
            </View>
          </View>
        )}
      </ScrollView>
      <MemberFoot
        testID="zenno_black_button_1"
        buttonText={isLast ? 'Start Shopping' : 'Next'}
        Styles={!chosen.length && styles.unanswered}
        isLoading={handleNextQuestion.isBusy}
        onPress={() => handleNextQuestion.run()}
      />
    </>
  );
}

/**
 * Options are a quarter of the width each, so six of them make a row of four and a row of two. The
 * options box has no top border because it continues the coloured question bar, which carries the
 * upper rounded corners.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingVertical: 16 },
  welcome: { alignSelf: 'center', width: '90%', height: responsiveHeight(15), borderRadius: 8 },
  greeting: { marginTop: 16, padding: 16, borderTopWidth: StyleSheet.hairlineWidth, borderBottomWidth: StyleSheet.hairlineWidth, borderColor: LINE },
  section: { paddingHorizontal: '5%' },
  lead: { marginTop: 20, marginBottom: 14 },
  question: { padding: 14, borderTopLeftRadius: 10, borderTopRightRadius: 10, backgroundColor: DARK_RED },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 16,
    paddingVertical: 18,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: LINE,
    borderBottomLeftRadius: 10,
    borderBottomRightRadius: 10,
  },
  option: { width: '25%', alignItems: 'center', gap: 6, paddingHorizontal: 2 },
  ring: { padding: 2, borderWidth: 2, borderColor: 'transparent', borderRadius: PICTURE },
  chosenRing: { borderColor: 'black' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  tick: { position: 'absolute', right: -2, bottom: -2 },
  unanswered: { backgroundColor: FAINT },
});
