/*
 * Leads the shopper through a short quiz in a bottom sheet: introduction, one step per question, a
 * loader, then a filtered listing. One index in GiftFinderModal decides which step is shown, and
 * the steps change it only through callbacks. The answers are kept beside it, so going back shows
 * what was chosen before. When the loader's time is over, the answers are turned into a filter,
 * the target page is opened and the sheet is closed. The texts, questions and target all come from
 * the data passed in.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { GenericButton } from '@/components/buttons';
import { HeaderButton } from '@/components/headers/HeaderButton';
import { CachedImage } from '@/components/pictures';
import { BottomSheet } from '@/components/windows';
import { PageLoadAnimation } from '@/icons/animations';
import { BackArrowIcon } from '@/icons/features/navigation';
import { openTarget } from '@/navigation/openTarget';
import { Animation } from '@/platform/Animation';
import { FAINT, GREY, INK, LINE, MIST, PALE_PINK, PINK } from '@/utils/colors';
import { responsiveHeight, responsiveWidth } from '@/utils/sizing';
import { CornerClose, GiftPicture } from '../pictures';
import { choicesOf, transformAnswersToFilters, type Answers, type GiftFinderData, type Question } from './quiz';

const LOADER_MS = 2000;

const Info = ({ data, onStart }: { data: GiftFinderData; onStart: () => void }) => (
  <View style={styles.centred}>
    <GiftPicture name="present" size={130} />
    <AppText role="heading" font="demi" size={26} align="center">
      {data.infoTitle}
    </AppText>
    <AppText size={15} line={21} color={GREY} align="center">
      {data.infoSubtitile}
    </AppText>
    <GenericButton
      title={data.infoButtonTitle}
      onPress={onStart}
      width={responsiveWidth(60)}
      marginTop={12}
      textColor="white"
      backgroundColor={PINK}
      borderRadius={6}
    />
  </View>
);

type QuestionStepProps = {
  questions: Question[];
  index: number;
  answers: Answers;
  /**
   * Gets the complete new list for the current question, not just the option that was tapped.
   */
  onAnswer: (chosen: string[]) => void;
  /**
   * Gets the index to go to: -1 from the first question leads back to the introduction, and the
   * number of questions leads to the loader.
   */
  onMove: (index: number) => void;
};

function QuestionStep({ questions, index, answers, onAnswer, onMove }: QuestionStepProps) {
  // The index must be that of an existing question; the parent renders this step only then.
  const question = questions[index];
  // The same key format is used where the parent writes the answer and where quiz.ts reads it.
  const chosen = answers[`q${index}`] ?? [];
  const isSingle = question.type === 'singleselect';
  // With a single choice, a tap replaces the answer, and tapping the chosen option again keeps it.
  // Otherwise a tap toggles: from A and B, tapping A leaves B, and tapping C then gives B and C.
  // The list is thus in the order of the taps, which counts for the third question, as only its
  // first answer sets the budget.
  const handleSelect = (option: string) => {
    if (isSingle) onAnswer([option]);
    else onAnswer(chosen.includes(option) ? chosen.filter((other) => other !== option) : [...chosen, option]);
  };
  // The bar includes the current question: at index 1 of three, the heading says 2/3 and two
  // segments are coloured. Next stays disabled until something is chosen, so a question can't be
  // skipped.
  return (
    <View style={styles.questionStep}>
      <View style={styles.row}>
        <HeaderButton label="Back" onPress={() => onMove(index - 1)} style={styles.back}>
          <BackArrowIcon clr={INK} />
        </HeaderButton>
        <AppText font="demi" color={GREY}>{`Question ${index + 1}/${questions.length}`}</AppText>
      </View>
      <View style={styles.row}>
        {questions.map((_, at) => (
          <View key={at} style={[styles.segment, at <= index && styles.reached]} />
        ))}
      </View>
      <ScrollView contentContainerStyle={styles.question}>
        <AppText role="heading" font="demi" size={20}>
          {question.question}
        </AppText>
        {!!question.question_subtitle && <AppText color={GREY}>{question.question_subtitle}</AppText>}
        <View style={styles.chips}>
          {choicesOf(question, index, answers).map((option) => (
            <Pressable
              key={option}
              role={isSingle ? 'radio' : 'checkbox'}
              aria-checked={chosen.includes(option)}
              onPress={() => handleSelect(option)}
              style={[styles.chip, chosen.includes(option) && styles.chosen]}>
              <AppText size={15}>{option}</AppText>
            </Pressable>
          ))}
        </View>
      </ScrollView>
      <GenericButton
        title="Next"
        onPress={() => onMove(index + 1)}
        disabled={!chosen.length}
        textColor={chosen.length ? 'white' : FAINT}
        backgroundColor={chosen.length ? PINK : LINE}
        width={responsiveWidth(34)}
        borderRadius={6}
        customStyles={styles.next}
      />
    </View>
  );
}

/** Shown for two seconds, then `onOver` is called. Closing the sheet cancels that. */
function Loader({ onOver }: { onOver: () => void }) {
  // The parent passes a new function at each render. As an effect event, the timer calls the
  // latest one, with the current answers, and the function need not be a dependency, which would
  // restart the timer at each render.
  const end = useEffectEvent(onOver);
  useEffect(() => {
    const timer = setTimeout(() => end(), LOADER_MS);
    // Runs when the loader is unmounted, so a sheet closed early doesn't open the listing
    // afterwards.
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.centred}>
      <Animation source={PageLoadAnimation} autoPlay loop style={styles.loader} />
      <AppText font="demi" size={16} line={24} align="center">
        {"Hang tight—We're handpicking\n the perfect pieces just for you! 💍\n Your personalized collection is\n almost ready to dazzle."}
      </AppText>
    </View>
  );
}

type GiftFinderModalProps = {
  visible: boolean;
  onClose: () => void;
  data: GiftFinderData;
};

/** Asks a few questions, and opens a listing that is filtered by the answers. */
export function GiftFinderModal({ visible, onClose, data }: GiftFinderModalProps) {
  // The data may lack questions; an empty list keeps the lookups and the length below valid.
  const questions = data.questions ?? [];
  // -1 is the introduction. The index after the last question is the loader.
  const [index, setIndex] = useState(-1);
  const [answers, setAnswers] = useState<Answers>({});
  // The filter comes last in the page data, so it replaces any filter that the configured target
  // already has, while the other entries are kept. Missing page data is fine, as spreading
  // undefined adds nothing.
  const finish = () => {
    const filter = transformAnswersToFilters(answers, data.productTypeMap);
    openTarget({ pageToOpen: data.navigation?.pageToOpen, pageData: { ...(data.navigation?.pageData as object), filter } });
    onClose();
  };
  // Names the answer of the current step; it is used only by the question step, so its value
  // during the introduction doesn't matter.
  const key = `q${index}`;
  const background = index < 0 ? data.infoBg : data.questionBg;
  // The conditions exclude each other. With three questions, -1 shows the introduction, 0 to 2 a
  // question and 3 the loader. The loader also depends on visible, so that closing the sheet
  // unmounts it and thereby stops its timer. The background is rendered first to lie beneath
  // everything else.
  return (
    <BottomSheet visible={visible} label="Gift finder" onClose={onClose} staysOnTap style={styles.sheet}>
      {!!background && <CachedImage uri={background} style={StyleSheet.absoluteFill} />}
      <CornerClose onPress={onClose} />
      {index < 0 && <Info data={data} onStart={() => setIndex(0)} />}
      {!!questions[index] && (
        <QuestionStep {...{ questions, index, answers }} onAnswer={(chosen) => setAnswers({ ...answers, [key]: chosen })} onMove={setIndex} />
      )}
      {visible && index > 0 && index === questions.length && <Loader onOver={finish} />}
    </BottomSheet>
  );
}

/**
 * The question step may shrink, so when many options meet the sheet's maximum height, the options
 * scroll and the Next button stays in view.
 */
const styles = StyleSheet.create({
  sheet: { minHeight: responsiveHeight(45), maxHeight: '80%' },
  centred: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  questionStep: { flexGrow: 1, flexShrink: 1, gap: 14, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  back: { width: 34, height: 34, alignItems: 'center', justifyContent: 'center', borderRadius: 17, backgroundColor: 'white' },
  segment: { flex: 1, height: 4, borderRadius: 2, backgroundColor: MIST },
  reached: { backgroundColor: PINK },
  question: { gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 10 },
  chip: { paddingVertical: 10, paddingHorizontal: 16, borderWidth: 1, borderColor: '#EDEDFC', borderRadius: 22, backgroundColor: 'white' },
  chosen: { borderColor: PINK, backgroundColor: PALE_PINK },
  next: { alignSelf: 'flex-end' },
  loader: { width: responsiveWidth(40), height: responsiveWidth(40) },
});
