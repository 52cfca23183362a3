/*
 * Leads the shopper through the membership questions one at a time. Each step holds a position in
 * the filtered list and the options chosen there. "Next" records the answer and moves on; after
 * the last question it marks the whole set as answered and tells the caller whether to ask for a
 * birthday.
 */
import { useState } from 'react';
import { quietly } from '@/analytics/quietly';
import { accepted, dataOf } from '@/api/answers';
import { sameLogin } from '@/api/identity';
import { MembershipApi, UserApi, type ZennoQuestion } from '@/api/user';
import { useAction, useLoaded } from '@/components/async';
import { report } from '@/features/membership/reports';
import { changeProfile, refreshSecondaryProfile } from '@/shopper/account';
import { store } from '@/store';
import { setAllQuestionCompleted } from '@/store/actions';
import { showAlert } from '@/utils/toast';

/** Leaves out questions without options: they could never be answered, and would block those after them. */
async function fetchQuestion(): Promise<ZennoQuestion[]> {
  const questions = await dataOf(MembershipApi.zennoQuestions(), []);
  return questions.filter((question) => Array.isArray(question?.options) && question.options.length > 0);
}

/**
 * Answers follow the order of the options, not of the taps: with options A, B and C, choosing C
 * and then A records A, C. The request isn't awaited, so the next question doesn't wait for it.
 */
function recordAnswer({ id, q, options }: ZennoQuestion, chosen: number[]) {
  const answers = options.filter((_, at) => chosen.includes(at)).map(({ name }) => name);
  report('ZennoResponse', { [`q_${id}`]: answers });
  quietly(() => MembershipApi.recordZennoResponse({ question: q, response: { answers } }));
}

/** Marks the questions as answered, and returns whether the shopper's birthday is still unknown. */
async function proceed(): Promise<boolean> {
  // Taken before the requests, so that a change of login during them is noticed and the flag isn't
  // set on another shopper's profile.
  const isSameLogin = sameLogin();
  // If this rejects, nothing below runs and the questions don't count as answered.
  await accepted(UserApi.updateSecondaryProfile({ all_question_answered: true }));
  // A failed refresh gives null, and the birthday is then not asked for, since it may be known
  // already.
  const profile = await refreshSecondaryProfile().catch(() => null);
  if (!isSameLogin()) return false;
  store.dispatch(setAllQuestionCompleted());
  changeProfile({ all_question_answered: true });
  return !!profile && !profile.dob;
}

export function useQuestionnaire(onAnswered: (asksBirthday: boolean) => void) {
  const questions = useLoaded('questions', fetchQuestion);
  /** `chosen` contains the positions of the chosen options. */
  const [{ position, chosen }, setStep] = useState({ position: 0, chosen: [] as number[] });
  const question = questions.data?.[position];
  // False while the questions are loading, as no position equals undefined.
  const isLast = position + 1 === questions.data?.length;

  const handleSelectedOptions = (at: number) =>
    setStep((now) => ({ ...now, chosen: now.chosen.includes(at) ? now.chosen.filter((other) => other !== at) : [...now.chosen, at] }));

  const handleNextQuestion = useAction(async () => {
    // At least one option is required, so an empty answer is never recorded.
    if (!question || !chosen.length) return showAlert('Please answer the questions to continue.');
    recordAnswer(question, chosen);
    if (isLast) onAnswered(await proceed());
    else setStep({ position: position + 1, chosen: [] });
  });

  return { questions, question, position, isLast, chosen, handleSelectedOptions, handleNextQuestion };
}
