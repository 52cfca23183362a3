import { earliestHint } from '@/components/windows/DobPickerLatest';
import { validateForm } from './hint';

test.each([
  [{}, []],
  [{ name: ' Al' }, ['name']],
  [{ phoneNumber: '98765432101' }, ['phoneNumber']],
  [{ partnerName: '', phoneNumber: '+987654321', dateTime: '' }, ['partnerName', 'phoneNumber', 'dateTime']],
])('a form with %j is wrong in %j', (change, wrong) => {
  expect(validateForm({ name: 'Ira', partnerName: 'Kabir', phoneNumber: '9876543210', dateTime: '05-03-2031', ...change })).toEqual(wrong);
});

test.each([
  ['2031-03-05T00:10:00+05:30', '2031-03-05T12:30:00.000Z'],
  ['2031-03-05T17:30:59+05:30', '2031-03-05T12:30:00.000Z'],
  ['2031-03-05T17:31:00+05:30', '2031-03-06T12:30:00.000Z'],
])('at %s the earliest hint is %s', (now, earliest) => {
  expect(earliestHint(Date.parse(now)).toISOString()).toBe(earliest);
});
