/*
 * Checks the percentage worked out or read for a goal, and when the plan drops a unit it shares
 * with the fact.
 */
import { parsePlan, planWithoutSharedUnit } from './plan';

// "4,250 | 5" read as grouped gives 85,000%, so the reading with a decimal comma wins: 4.25 / 5 is
// 85%. In "0,5 | 1,250" the short fraction marks the comma as decimal, hence 0.5 / 1.25.
test.each([
  ['1 200 ₸ | 1 500 ₸', 80, '80%'],
  ['1 200 ₸ | 1 500 ₸ | 95', 95, '95%'],
  ['==1 200 ₸== | 1 500 ₸ | 130 %', 130, '130%'],
  ['1 200 ₸ | 1 500 ₸ | почти', 80, '80%'],
  ['1 200 шт | 1 500 ₸', null, null],
  ['960 | 1,200', 80, '80%'],
  ['960 кг | 1,200 кг', 80, '80%'],
  ['960.00 ₸ | 1,200.00 ₸', 80, '80%'],
  ['12.000.000 ₸ | 15.000.000 ₸', 80, '80%'],
  ['1,250 кг | 5 кг', 25, '25%'],
  ['1,5 млн ₸ | 1,250 млн ₸', 120, '120%'],
  ['1 кг | 1,250 кг', 80, '80%'],
  ['4,250 | 5', 85, '85%'],
  ['0,5 | 1,250', 40, '40%'],
  ['1,250 | 1,000', 125, '125%'],
  ['60 | 1,200', 5, '5%'],
  ['5 | 0', null, null],
  ['много | мало', null, null],
])('a goal of %s', (figures, percent, percentText) => {
  expect(parsePlan(`План продаж | ${figures}`)).toMatchObject([{ row: { percent, percentText } }]);
});

test('a line without fact or plan is text', () => {
  expect(parsePlan('План продаж | 5 |')).toEqual([{ text: 'План продаж | 5 |' }]);
});

test.each([
  ['1 200 ₸', '1 500 ₸', '1 500'],
  ['1 200 шт', '1 500 ₸', '1 500 ₸'],
  ['200', '500', '500'],
  ['1 500', '1 500', '1 500'],
])('beside %s the plan %s is %s', (fact, plan, shown) => {
  expect(planWithoutSharedUnit(fact, plan)).toBe(shown);
});
