/*
 * Holds the rules of the gift quiz as pure functions: which options a question offers, given the
 * earlier answers, and how the answers become a listing filter. The rules go by position: the
 * first question is about the person, the second about the product and the third about the budget.
 */
import type { PageTarget } from '@/navigation/routes';

type OptionList = 'showHerIf' | 'herOptions' | 'showHisIf' | 'hisOptions' | 'goldOptions' | 'otherOptions' | 'combineOptions';

export type Question = {
  question?: string;
  question_subtitle?: string;
  /** "singleselect" allows one answer, anything else several. */
  type?: string;
  options?: string[];
  conditionalOptions?: Partial<Record<OptionList, string[]>> & { showGoldIfContains?: string };
};

export type GiftFinderData = {
  infoTitle?: string;
  infoSubtitile?: string;
  infoButtonTitle?: string;
  infoBg?: string;
  questionBg?: string;
  questions?: Question[];
  productTypeMap?: Record<string, string>;
  navigation?: Partial<PageTarget>;
};

/** The chosen options of each question. The keys are "q" and the question's index. */
export type Answers = Partial<Record<`q${number}`, string[]>>;

export type GiftFinderFilter = { shop_for?: string[]; product_type?: string[]; min_price?: number; max_price?: number };

/**
 * The upper price when an answer names none.
 */
const NO_LIMIT = 100_000;
const WEARERS = { Women: ['Wife', 'Sister', 'Mother'], Men: ['Brother', 'Husband'] };

const overlap = (some: string[] | undefined, others: string[]) => !!some?.some((text) => others.includes(text));

/** The options of a question. Those of the second depend on who the gift is for, those of the third on whether gold was chosen. */
export function choicesOf({ options, conditionalOptions }: Question, index: number, { q0 = [], q1 = [] }: Answers): string[] {
  const rules = conditionalOptions ?? {};
  if (index === 1) {
    // Both lists can apply at once; they are then joined, her options first, and the Set drops
    // duplicates.
    const lists = [overlap(rules.showHerIf, q0) && rules.herOptions, overlap(rules.showHisIf, q0) && rules.hisOptions];
    return [...new Set(lists.flatMap((list) => list || []))];
  }
  if (index !== 2) return options ?? [];
  const gold = q1.filter((answer) => answer.includes(rules.showGoldIfContains || 'Gold')).length;
  // Must come before the next comparison: with no answers at all, 0 would equal the length and
  // count as all gold.
  if (gold === 0) return [...new Set(rules.otherOptions)];
  return [...new Set(gold === q1.length ? rules.goldOptions : rules.combineOptions)];
}

/**
 * "₹1,000 - ₹2,500" becomes "1000 - 2500" and gives 1000 and 2500; "₹10,000+" gives 10000 and no
 * limit. Text with neither sign gives the full range, as parsing undefined yields NaN.
 */
function budgetOf(answer: string) {
  const text = answer.replace(/[₹,]/g, '').trim();
  const [from, to] = text.includes('+') ? [text.replace('+', '')] : text.includes('-') ? text.split('-') : [];
  return { min_price: parseInt(from, 10) || 0, max_price: parseInt(to, 10) || NO_LIMIT };
}

/**
 * An unanswered question adds no key. Of several budgets, only the first counts.
 */
export function transformAnswersToFilters({ q0 = [], q1 = [], q2 = [] }: Answers, productTypeMap?: Record<string, string>): GiftFinderFilter {
  const shop_for = Object.entries(WEARERS).flatMap(([wearer, people]) => (overlap(people, q0) ? wearer : []));
  return {
    ...(shop_for.length > 0 && { shop_for }),
    ...(q1.length > 0 && { product_type: q1.flatMap((answer) => productTypeMap?.[answer] || []) }),
    ...(q2.length > 0 && budgetOf(q2[0])),
  };
}
