import type { Store } from '@/lib/state/store';

export type AddedWidget = { widgetId: string; title: string };

type LibraryUi = { library: boolean; added: AddedWidget | null };

/** What the library needs of the dashboard's inline editor, which lives in a higher layer. */
export type LibraryEditor = {
  /** `library`: the sheet is shown. `added`: the widget last added from it. */
  ui: Pick<Store<LibraryUi>, 'get' | 'useSelector'>;
  setLibrary(shown: boolean): void;
  setAdded(added: AddedWidget | null): void;
};
