import { check, isRecord } from '../core/check';

export function checkDataPath(path: unknown): asserts path is string {
  check(
    typeof path === 'string' && /^\$(\.[a-z_]\w*)*$/i.test(path),
    `неподдерживаемый data path «${String(path)}»`,
  );
}

/** The value at the path, or undefined. */
export function valueAt(data: unknown, path: string): unknown {
  checkDataPath(path);
  return path.split('.').slice(1).reduce(member, data);
}

export function member(owner: unknown, name: string): unknown {
  return isRecord(owner) && Object.hasOwn(owner, name) ? owner[name] : undefined;
}
