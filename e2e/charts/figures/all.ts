import type { ChartSpec } from '../../../src/web/kit/core/chartSpec.ts';
import { axes } from './axes.ts';
import { lists } from './lists.ts';
import { relations } from './relations.ts';

/** One chart of each kind, with sample data of a coffee shop chain. */
export const CHART_FIGURES: ChartSpec[] = [...axes, ...lists, ...relations];
