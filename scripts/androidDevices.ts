import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import path from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { run } from './run.ts';

const POLL_MS = 2_000;

/** Android Studio installs the SDK in one of these, and doesn't put `adb` on the path. */
const SDK_HOMES = ['Android/Sdk', 'Library/Android/sdk', 'AppData/Local/Android/Sdk'];

/**
 * Lets every phone and emulator reach this machine's port as its own. Repeats until the process ends: Expo may
 * start the emulator only later, and a phone forgets the rule when it is unplugged.
 */
export async function forwardToDevices(port: string): Promise<never> {
  const adb = findAdb();
  for (;;) {
    const { output } = await run(adb, ['devices']);
    for (const [, serial = ''] of output.matchAll(/^(.+)\tdevice\s*$/gm)) {
      await run(adb, ['-s', serial, 'reverse', `tcp:${port}`, `tcp:${port}`]);
    }
    await setTimeout(POLL_MS, undefined, { ref: false });
  }
}

function findAdb(): string {
  const { ANDROID_HOME, ANDROID_SDK_ROOT } = process.env;
  const sdk = [
    ANDROID_HOME,
    ANDROID_SDK_ROOT,
    ...SDK_HOMES.map((home) => path.join(homedir(), home)),
  ].find((folder) => folder && existsSync(folder));
  return sdk ? path.join(sdk, 'platform-tools', 'adb') : 'adb';
}
