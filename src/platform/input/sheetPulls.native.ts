/*
 * Returns a bare ref and ignores `enabled`; no listeners are attached.
 */
import { useRef } from 'react';
import type { HostInstance } from 'react-native';
import type { UseSheetPulls } from './sheetPulls.types';

export const useSheetPulls: UseSheetPulls = () => useRef<HostInstance>(null);
