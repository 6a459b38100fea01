import { createStore, useStoreValue } from '@/lib/state/store';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import type { Dashboard } from '../dashboard';
import { newCreateDraft, type CreateDraft } from './create/createDraft';
import { groupKeyOf } from './sections';

export type Page =
  | { kind: 'root' | 'createStart' | 'createSource' | 'createMain' | 'createIcon' }
  | { kind: 'icon' | 'move' | 'publish' | 'access'; id: string };

export type NamePrompt = {
  title: string;
  subjectId: string;
  initialName: string;
  hint?: string;
  actionLabel?: string;
  savedMessage?: string;
  onSave: (name: string) => Promise<unknown>;
};

type State = {
  /** The pages over the list. */
  pages: Page[];
  direction: 'forward' | 'backward';
  query: string;
  /** Groups opened or closed in this opening; the others follow `initialOpenGroups`. */
  toggled: Record<string, boolean>;
  /** The dashboard that the list is to scroll to. */
  revealId: string | null;
  busy: boolean;
  prompt: NamePrompt | null;
  create: CreateDraft;
};

export const usePickerState = ({ store }: Picker) => useStoreValue(store);

export type Picker = ReturnType<typeof createPicker>;

/**
 * The state of one opening of the picker. Each opening gets a new one, so a change that ends after the sheet has
 * closed turns the pages of a picker that nobody sees.
 */
export function createPicker() {
  const store = createStore<State>({
    pages: [],
    direction: 'forward',
    query: '',
    toggled: {},
    revealId: null,
    busy: false,
    prompt: null,
    create: newCreateDraft('mine'),
  });
  const { get } = store;
  const change = (fields: Partial<State>) => store.set({ ...get(), ...fields });
  const backTo = (depth: number) =>
    change({ pages: get().pages.slice(0, depth), direction: 'backward' });
  const setGroupOpen = (key: string, open: boolean) =>
    change({ toggled: { ...get().toggled, [key]: open } });
  /** The list's last scroll offset, which it returns to from another page. */
  const scrollMemo = createStore(0);

  return {
    get,
    store,
    scrollMemo,
    change,
    changeDraft: (fields: Partial<CreateDraft>) =>
      change({ create: { ...get().create, ...fields } }),
    setGroupOpen,
    back: () => backTo(-1),
    toRoot: () => backTo(0),

    push(page: Page) {
      // A double tap lands twice before the page has slid away.
      if (get().pages.at(-1)?.kind === page.kind) return;
      change({ pages: [...get().pages, page], direction: 'forward' });
    },

    /** Closes a page and those over it, unless the user has already left it. */
    leave(page: Page | undefined) {
      const depth = page ? get().pages.indexOf(page) : -1;
      if (depth >= 0) backTo(depth);
    },

    /** A slow save may end after the user has dismissed its prompt and is typing into another. */
    closePrompt(prompt: NamePrompt | null) {
      if (get().prompt === prompt) change({ prompt: null });
    },

    reveal(dashboard: Dashboard) {
      setGroupOpen(groupKeyOf(dashboard), true);
      change({ revealId: dashboard.id });
    },

    /** Runs a page's changes one at a time, with toasts. Undefined when it failed or another one was running. */
    async run<T>(save: () => Promise<T>, saved?: string): Promise<T | undefined> {
      if (get().busy) return undefined;
      change({ busy: true });
      const outcome = await saveWithFeedback(save, { saved, placement: 'edge' });
      change({ busy: false });
      return outcome.ok ? outcome.value : undefined;
    },
  };
}
