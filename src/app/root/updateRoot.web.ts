import type { ComponentType } from 'react';

/** A browser has no native build that could be too old. */
export const updateRoot = (): ComponentType | null => null;
