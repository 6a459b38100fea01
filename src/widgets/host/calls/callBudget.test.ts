import { createCallBudget } from './callBudget';

test('a flood is cut off, calls come back with time, and idle hours are not saved up', () => {
  let time = 0;
  const mayCall = createCallBudget(() => time);
  const flood = () => Array.from({ length: 2000 }, mayCall).filter(Boolean).length;
  expect(flood()).toBe(100);
  time += 5_000;
  expect(flood()).toBe(10);
  time += 3_600_000;
  expect(flood()).toBe(100);
});
