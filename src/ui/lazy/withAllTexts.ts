import { loadAllTexts } from '@/i18n/locale';

/** Texts before code: a module may call `t` while it is being evaluated. */
export function withAllTexts<Module>(load: () => Promise<Module>): () => Promise<Module> {
  return () => loadAllTexts()?.then(load) ?? load();
}
