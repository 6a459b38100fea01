import { existsSync } from 'node:fs';
import path from 'node:path';
import { run } from './run.ts';

/** The path of the first of these programs that is installed. */
export function findProgram(names: readonly string[]): string | undefined {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return names.flatMap((name) => folders.map((folder) => path.join(folder, name))).find(existsSync);
}

/** Nobody is there to answer a package's questions, and another program may be installing something. */
const UNATTENDED = { DEBIAN_FRONTEND: 'noninteractive' };
const WAITING = ['-o', 'DPkg::Lock::Timeout=600'];

/** Installs Debian's packages when running as root, and otherwise nothing. One that doesn't exist keeps out the others. */
export async function installPackages(names: readonly string[], purpose: string) {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log(`Installing ${purpose} for the end-to-end tests…`);
  await run('apt-get', ['update']);
  const args = ['install', '-y', '--no-install-recommends', ...WAITING, ...names];
  await run('apt-get', args, UNATTENDED);
}
