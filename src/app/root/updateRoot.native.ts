import type { ComponentType } from 'react';
import { needsNativeUpdate } from '@/platform/storage/requiredBuild';
import type * as Update from '@/release/update/UpdateRequiredApp';

/** The forced update, when this build is too old. A fault in it must not lock anybody out of the main app. */
export function updateRoot(): ComponentType | null {
  try {
    if (!needsNativeUpdate()) return null;
    return (require('@/release/update/UpdateRequiredApp') as typeof Update).UpdateRequiredApp;
  } catch {
    return null;
  }
}
