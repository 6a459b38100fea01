import { createStore } from '../../lib/store';

/** Where the pressed card stands in the window, and a picture of it or an empty text. */
export type MenuTarget = { x: number; y: number; w: number; h: number; uri: string };

export type WidgetMenu = { id: string; target: MenuTarget };

/** Holds the widget whose menu is open. */
export const createWidgetMenuStore = () => createStore<WidgetMenu | null>(null);

export type WidgetMenuStore = ReturnType<typeof createWidgetMenuStore>;
