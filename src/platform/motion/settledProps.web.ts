/*
 * Answers null, which stands for having no such timer.
 */
import type { FindSettledPropsCollector } from './settledProps.types';

export const findSettledPropsCollector: FindSettledPropsCollector = () => null;
