/*
 * Checks, with tables of cases, which options each question offers after given answers, and which
 * listing filter a set of answers produces.
 */
import { choicesOf, transformAnswersToFilters, type Answers } from './quiz';

/**
 * Rings is in both lists to show that duplicates are dropped. No gold word is set, so the default
 * applies, and its match is case-sensitive.
 */
const conditionalOptions = {
  showHerIf: ['Wife', 'Friend'],
  herOptions: ['Studs', 'Rings'],
  showHisIf: ['Friend'],
  hisOptions: ['Rings', 'Chains'],
  goldOptions: ['dear'],
  otherOptions: ['modest'],
  combineOptions: ['either'],
};

test.each<[number, Answers, string[]]>([
  [1, { q0: ['Wife'] }, ['Studs', 'Rings']],
  [1, { q0: ['Friend'] }, ['Studs', 'Rings', 'Chains']],
  [1, { q0: ['Father'] }, []],
  [2, { q1: ['Gold Rings'] }, ['dear']],
  [2, { q1: ['gold rings'] }, ['modest']],
  [2, { q1: ['Gold Rings', 'Studs'] }, ['either']],
  [3, {}, ['own']],
])('question %i, with the answers %j before it, offers %j', (index, answers, choices) => {
  expect(choicesOf({ options: ['own'], conditionalOptions }, index, answers)).toEqual(choices);
});

// Only Studs has a product type here, so Hats vanishes from the filter, yet the answered question
// still leaves an empty list.
test.each<[Answers, object]>([
  [{ q0: ['Husband', 'Mother'] }, { shop_for: ['Women', 'Men'] }],
  [{ q0: ['Friend'], q1: ['Hats'] }, { product_type: [] }],
  [{ q1: ['Hats', 'Studs'] }, { product_type: ['Earrings'] }],
  [{ q2: ['₹1,000 - ₹2,500', '₹10,000+'] }, { min_price: 1000, max_price: 2500 }],
  [{ q2: ['₹10,000+'] }, { min_price: 10000, max_price: 100000 }],
  [{ q2: ['5000-0'] }, { min_price: 5000, max_price: 100000 }],
  [{ q2: ['Under ₹5,000'] }, { min_price: 0, max_price: 100000 }],
])('the answers %j become the filter %j', (answers, filter) => {
  expect(transformAnswersToFilters(answers, { Studs: 'Earrings' })).toEqual(filter);
});
