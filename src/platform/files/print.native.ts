import { printToFileAsync } from 'expo-print';
import type { Print } from './print.types';

const A4_POINTS = { width: 595, height: 842 };

export const printHtml: Print['printHtml'] = async (html) =>
  (await printToFileAsync({ html, ...A4_POINTS })).uri;
