/*
 * Runs the worklet checker once, as a child process, over small modules written to a temporary
 * folder, then compares the lines it prints for a module with the fault that its case expects.
 * Real files are needed because the checker takes paths and follows the import of './helpers' on
 * disk. A case's name doubles as its file name and is how its lines are found again, so names have
 * to be unique and valid in a path.
 */
import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const HELPERS = `
  export function plain(x) { return x; }
  export function marked(x) { 'worklet'; return x; }
  export const maths = { half: (x) => x / 2 };`;

/**
 * `value` and `list` are parameters, which the checker can't trace to a definition and lets pass,
 * so a fault comes from the body alone.
 */
const inHook = (body: string) => `
  import { useState } from 'react';
  import { usePanGesture } from 'react-native-gesture-handler';
  import { Keyboard } from 'react-native';
  import { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
  import { scheduleOnRN } from 'react-native-worklets';
  import { maths, marked, plain } from './helpers';
  export function useIt(value, list) { ${body} }`;

const derived = (result: string) => inHook(`return useDerivedValue(() => ${result});`);

/**
 * With null, the checker must print no line at all for the file; otherwise the text has to occur
 * somewhere in its lines.
 */
const CASES: [name: string, source: string, fault: string | null][] = [
  ['a callback that the compiler lifts out', derived('list.map((one) => one.get())'), '`_temp`'],
  ['an imported plain function', derived('plain(value.get())'), '`plain`'],
  ['a method of an object', derived('maths.half(value.get())'), '`maths`'],
  ['a function of React Native', derived('Keyboard.dismiss()'), '`Keyboard`'],
  [
    'a memoised local function',
    inHook('const size = () => list.length; return useDerivedValue(() => size() + size());'),
    '`size`',
  ],
  [
    'a state setter',
    inHook('const [, set] = useState(0); return useDerivedValue(() => set(value.get()));'),
    '`set`',
  ],
  ['an imported style function', inHook('return useAnimatedStyle(plain);'), 'no worklet'],
  [
    'a worklet that is defined further down',
    `export function a() { 'worklet'; return b(); } function b() { 'worklet'; return 1; }`,
    '`b` before it is defined',
  ],
  ['a gesture callback', inHook('return usePanGesture({ onUpdate: (e) => plain(e) });'), '`plain`'],
  [
    'a gesture that runs on the JS thread',
    inHook(
      'return usePanGesture({ runOnJS: true, onBegin: () => plain(), onUpdate: (e) => plain(e, list), enabled: value });',
    ),
    null,
  ],
  ['worklets only', derived('withTiming(marked(value.get()))'), null],
  ['a plain function sent to its own thread', derived('scheduleOnRN(plain, value.get())'), null],
];

let report: string[];

beforeAll(() => {
  mkdirSync('build', { recursive: true });
  // The parent folder must exist by now, as `mkdtempSync` creates the last level only.
  const folder = mkdtempSync('build/worklets-');
  writeFileSync(path.join(folder, 'helpers.ts'), HELPERS);
  const files = CASES.map(([name, source]) => {
    const file = path.join(folder, `${name}.ts`);
    writeFileSync(file, source);
    return file;
  });
  // Blocks until the checker has ended, so the folder can be removed straight after.
  const check = spawnSync(process.execPath, ['scripts/worklets/check.ts', ...files]);
  rmSync(folder, { recursive: true });
  report = String(check.stdout).split('\n');
});

test.each(CASES)('%s', (name, _, fault) => {
  const found = report.filter((line) => line.includes(`/${name}.ts:`));
  if (fault) expect(found.join('\n')).toContain(fault);
  else expect(found).toEqual([]);
});
