import type { CellLayers } from './cellLayers.types';

/** Android moves a view without drawing its content again. */
export const cellLayers: CellLayers = {};
