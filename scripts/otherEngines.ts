import { findProgram, installPackages } from './programs.ts';

/** What it takes to run the client in Safari's and in Firefox's engine, with Debian's packages of it. */
const ENGINES = {
  WebKit: { programs: ['WebKitWebDriver', 'Xvfb'], packages: ['webkit2gtk-driver', 'xvfb'] },
  Firefox: { programs: ['firefox-esr'], packages: ['firefox-esr'] },
};

type OtherEngine = keyof typeof ENGINES;

export const hasEngine = (engine: OtherEngine) =>
  ENGINES[engine].programs.every((program) => findProgram([program]));

/** Installs the engines that are missing, and tells which can't be had here. */
export async function provideOtherEngines(): Promise<string[]> {
  const missing = () => (Object.keys(ENGINES) as OtherEngine[]).filter((name) => !hasEngine(name));
  for (const name of missing()) await installPackages(ENGINES[name].packages, name);
  return missing().map((name) => `${name} (Debian's ${ENGINES[name].packages.join(' and ')})`);
}
