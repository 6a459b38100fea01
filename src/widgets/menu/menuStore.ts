import { createStore } from '@/lib/state/store';

/** The pressed card's window frame, and its snapshot URI or an empty string. */
export type MenuTarget = { x: number; y: number; w: number; h: number; uri: string };

export type WidgetMenu = { id: string; target: MenuTarget };

/** Holds the widget whose menu is open. */
export const createWidgetMenuStore = () => createStore<WidgetMenu | null>(null);

export type WidgetMenuStore = ReturnType<typeof createWidgetMenuStore>;
