/*
 * Holds the rules for names on a product: how many there are, which characters they may contain,
 * what they cost and when they are complete. rulesOf turns the product's settings into the rules
 * of one name, cleanName applies these while the shopper types, and the price, the check and the
 * properties for the cart all go through the same count of names. Everything here is pure and
 * keeps no state.
 */
import type { NameNumber, EngravingConfig } from '@/api/personalisation';
import type { PersonalisedProperties } from '@/records';

/** Which characters a name may contain. */
export type LetterRules = {
  /**
   * Not enforced by cleanName; the text field and openPersonalised cut the length themselves.
   */
  max?: number;
  onlyNumbers?: boolean;
  allowSpaces?: boolean;
  allowNumbers?: boolean;
  type?: string;
  maxCap?: number;
  firstCharCaps?: boolean;
  firstLetterCap?: boolean;
};

export const ORDINALS = ['First', 'Second', 'Third', 'Fourth'];
const NUMBERS: NameNumber[] = [1, 2, 3, 4];
/**
 * Defaults for settings that a product leaves out.
 */
const USUAL = { length: 12, capitals: 2, freeLetters: 8, letterPrice: 200 };

/** A product that doesn't say how many names it has gets one. */
export const nameNumbers = ({ numText }: EngravingConfig): NameNumber[] => NUMBERS.slice(0, NUMBERS.find((count) => count === Number(numText)) ?? 1);

/**
 * The length, spaces, numbers and compulsory capital are set per name; the type, the number of
 * capitals and firstCharCaps hold for all names of the product. A maximum that is missing, 0 or
 * not a number becomes 12.
 */
export const rulesOf = (addOn: EngravingConfig, number: NameNumber) => ({
  max: Number(addOn[`maxCharsText${number}`]) || USUAL.length,
  onlyNumbers: addOn[`allowOnlyNumbersText${number}`],
  allowSpaces: addOn[`allowSpaceText${number}`],
  allowNumbers: addOn[`allowNumbersText${number}`],
  firstLetterCap: addOn[`allowFirstLetterCapText${number}`],
  type: addOn.setType,
  maxCap: addOn.maxCap || USUAL.capitals,
  firstCharCaps: addOn.firstCharCaps,
});

/**
 * Keeps the first capitals up to the budget and lowers the later ones: with a budget of 2,
 * "AbCdEf" becomes "AbCdef".
 */
function removeExtraCaps(text: string, budget: number): string {
  let seen = 0;
  return text.replace(/[A-Z]/g, (capital) => (++seen > budget ? capital.toLowerCase() : capital));
}

/**
 * Capitals are accepted only if the first letter is one: "aBc" becomes "abc". Over the budget, all
 * but the first are lowered, so "ABc" with a budget of 1 becomes "Abc".
 */
function capsAfterFirst(text: string, budget: number): string {
  const capitals = text.match(/[A-Z]/g)?.length ?? 0;
  if (capitals > 0 && !/^[A-Z]/.test(text)) return text.toLowerCase();
  return capitals > budget ? text[0] + text.slice(1).toLowerCase() : text;
}

/** The typed text without anything that can't be engraved. */
export function cleanName(typed: string, rules: LetterRules): string {
  // Digits alone override every other rule, even permitted spaces.
  if (rules.onlyNumbers) return typed.replace(/\D/g, '');
  const spaced = rules.allowSpaces ? typed : typed.replaceAll(' ', '');
  const isOneWord = !rules.type || rules.type === 'personalised';
  // Where numbers are allowed, no further character is filtered, so the hyphen in "A1-b c" stays.
  // A one-word product loses its spaces here even if they are allowed.
  const letters = rules.allowNumbers ? spaced : spaced.replace(isOneWord ? /[^A-Za-z]/g : /[^A-Za-z ]/g, '');
  if (rules.firstLetterCap) return letters.charAt(0).toUpperCase() + letters.slice(1).toLowerCase();
  return (rules.firstCharCaps ? capsAfterFirst : removeExtraCaps)(letters, rules.maxCap || USUAL.capitals);
}

/**
 * Expects rules from rulesOf, which fills in the maximum and the number of capitals; otherwise the
 * text would show "undefined".
 */
export function placeholderOf({ max, onlyNumbers, maxCap, firstCharCaps, firstLetterCap }: LetterRules): string {
  if (onlyNumbers) return `Max ${max} numbers.`;
  if (firstCharCaps || firstLetterCap) return `Max ${max} characters. First letter Caps (${firstLetterCap ? 'compulsory' : 'optional'}).`;
  return `Max ${max} characters including ${maxCap} Caps`;
}

/** Undefined if the price doesn't depend on the length of the names. */
export const letterPriceOf = ({ priceDynamic, maxFreeChar, pricePerChar }: EngravingConfig) =>
  priceDynamic ? { free: Number(maxFreeChar) || USUAL.freeLetters, each: Number(pricePerChar ?? USUAL.letterPrice) } : undefined;

/**
 * Each name has its own free letters, and unused ones don't carry over. With a base of 1999, 8
 * free and 200 each, names of 10 and 3 letters cost 1999 + 400 + 0 = 2399. With a fixed price both
 * numbers are 0, and the base is returned.
 */
export function setDynamicPrice(addOn: EngravingConfig, base: number, names: string[]): number {
  const { free, each } = letterPriceOf(addOn) ?? { free: 0, each: 0 };
  return nameNumbers(addOn).reduce((price, number) => price + each * Math.max(0, (names[number - 1] ?? '').length - free), base);
}

function faultOf(addOn: EngravingConfig, number: NameNumber, name: string): string | undefined {
  const ordinal = ORDINALS[number - 1];
  // A name's own minimum comes first; the general one is a fallback for the first name only.
  const least = addOn[`minCharsText${number}`] || (number === 1 && addOn.minChars) || 0;
  // A name of spaces alone would leave the product without an engraving.
  if (!name.trim()) return `Please add some text ${number === 1 ? '' : `in ${ordinal.toLowerCase()} name `}in order to continue.`;
  return name.length < least ? `${ordinal} name should be at least ${least} characters long.` : undefined;
}

/** Why the product can't be made with these names yet; undefined if it can. */
export const faultOfNames = (addOn: EngravingConfig, names: string[]): string | undefined =>
  nameNumbers(addOn)
    .map((number) => faultOf(addOn, number, names[number - 1] ?? ''))
    .find(Boolean);

/**
 * A single name goes under "Text" without a number; several become "Text1", "Text2" and so on.
 */
export function propertiesOf(addOn: EngravingConfig, names: string[]): PersonalisedProperties {
  const numbers = nameNumbers(addOn);
  return numbers.length === 1 ? { Text: names[0] } : Object.fromEntries(numbers.map((number) => [`Text${number}`, names[number - 1]]));
}
