/*
 * Picks the files that may hold worklets, prints a line for each fault and then a total, and
 * reports failure through the exit code.
 */
import { globSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { workletFaults } from './workletFaults.ts';

/** Checks the worklets of the files named, or of every file that Android runs. */

const MAY_HAVE_WORKLETS = /worklet|react-native-(reanimated|gesture-handler|keyboard-controller)/;
const NOT_ON_ANDROID = /^src\/web\/|\/bundled\/|\.(web|test|testing|d)\.tsx?$/;

const named = process.argv.slice(2);
/**
 * Paths given as arguments pass through the same two filters, so a named test or web file is
 * skipped as well.
 */
const files = (named.length > 0 ? named : globSync('src/**/*.{ts,tsx}')).filter(
  (file) => !NOT_ON_ANDROID.test(file) && MAY_HAVE_WORKLETS.test(readFileSync(file, 'utf8')),
);
const faults = files.flatMap((file) =>
  workletFaults(path.resolve(file)).map((fault) => `${file}: ${fault}`),
);

for (const fault of faults) console.log(fault);
console.log(`Worklets: ${files.length} files, ${faults.length} faults`);
process.exitCode = faults.length > 0 ? 1 : 0;
