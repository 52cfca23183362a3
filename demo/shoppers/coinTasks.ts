/*
 * Derives the list of coin tasks and the points earned from the account's profile alone, so
 * nothing is stored and each call works it out afresh.
 */
import type { CoinTask, CoinTasks } from '../../src/records/rewards';
import { collection } from '../catalogue/collections';
import type { Account } from './types';

const RINGS = collection('rings');

/**
 * Takes any value as isDone and looks only at whether it is truthy, so an empty or absent profile
 * field leaves the task pending.
 */
const task = (type: string, title: string, description: string, promo_coins: number, isDone: unknown = false): CoinTask => ({
  type,
  title,
  description,
  promo_coins,
  status: isDone ? 'completed' : 'pending',
  redirect_url: null,
});

/** Sample tasks for the earlier rewards screen. Those about the profile are done once its field is filled in. No coins are paid. */
export function coinTasks({ profile }: Account): CoinTasks {
  const tasks = [
    task('gender', 'Tell us who you are', 'Choose your gender in your profile.', 10, profile.gender),
    task('dob', 'Add your birthday', 'We would love to celebrate with you.', 25, profile.dob),
    task('anniversary_date', 'Add your anniversary', 'We will remind you in good time.', 25, profile.anniversary_date),
    {
      ...task('collection_scroll', 'Look through our rings', 'Scroll through the collection.', 20),
      redirect_url: { pageToOpen: 'CollectionProductPage', pageData: { id: RINGS.id, displayTitle: RINGS.name } },
    },
    task('text_review', 'Review a piece that you bought', 'A few words are enough.', 50),
  ];
  // Adds up the coins of the completed tasks: with gender and dob filled in but no anniversary,
  // that is 10 + 25 = 35.
  const pointsEarned = tasks.reduce((sum, { status, promo_coins = 0 }) => sum + (status === 'pending' ? 0 : promo_coins), 0);
  return { basicInfo: { pointsEarned }, tasks };
}
