import babel, { type NodePath, type types } from '@babel/core';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

export type Module = { file: string; program: NodePath<types.Program> };

/** In Metro's order. */
const ENDINGS = ['.android', '.native', ''].flatMap((platform) => [
  `${platform}.ts`,
  `${platform}.tsx`,
]);

const CALLER = {
  name: 'metro',
  bundler: 'metro',
  platform: 'android',
  engine: 'hermes',
  isDev: false,
  supportsStaticESM: true,
  supportsReactCompiler: true,
};

const compiled = new Map<string, Module>();

/** A source file as a release build for Android has it: after React Compiler and the worklets plugin. */
export function compile(file: string): Module {
  const known = compiled.get(file);
  if (known) return known;
  const options = { filename: file, babelrc: false, configFile: false };
  const output = babel.transformSync(readFileSync(file, 'utf8'), {
    ...options,
    presets: ['babel-preset-expo'],
    envName: 'production',
    caller: CALLER,
  });
  // Parsed again: the plugins leave the scopes of their own tree out of date.
  const tree = babel.parseSync(output?.code ?? '', options);
  let program: Module['program'] | undefined;
  if (tree) babel.traverse(tree, { Program: (found) => void (program = found) });
  if (!program) throw new Error(`Could not compile ${file}`);
  compiled.set(file, { file, program });
  return { file, program };
}

/** Null for a package or an asset. */
export function compileImport({ file }: Module, source: string): Module | null {
  // As tsconfig.json has it.
  const inSources = source.startsWith('@/');
  if (!inSources && !source.startsWith('.')) return null;
  const stem = inSources
    ? path.resolve('src', source.slice(2))
    : path.resolve(path.dirname(file), source);
  const found = ENDINGS.map((ending) => stem + ending).find(existsSync);
  return found ? compile(found) : null;
}
