/*
 * Builds the library labels that combine several texts or depend on an item's state. The hook
 * reads the translator, the locale and the system names, and the functions it returns close over
 * them, so they speak the language of the render that made them. Topics are translated, while
 * dashboard names are shown as they come.
 */
import type { PluginRef } from '@/api/dashboards/liveWidgets';
import { periodKindOf } from '@/api/dashboards/period';
import { systemFor } from '@/data/catalogue/systemFor';
import { useSysName } from '@/data/catalogue/systemTexts';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { isAvailable, type LibraryItem, type LibraryTopic } from './libraryItem';
import type { LibraryFilter, LibrarySection } from './librarySections';

/** The library's composed labels, in the current language. */
export function useLibraryTexts() {
  const t = useT();
  const locale = useLocale();
  const sysName = useSysName();

  const topic = (name: LibraryTopic) => t(`dashEditor.lib.topic.${name}`);
  const pluginName = (plugin: PluginRef) => sysName(systemFor(plugin));

  // In both places that use it the period follows a '·', hence the lower case, made by the rules
  // of the current locale.
  const period = ({ periodType }: LibraryItem) =>
    t(`period.${periodKindOf(periodType)}`).toLocaleLowerCase(locale);

  function section(group: LibrarySection) {
    if (group.kind === 'hidden') return t('dashEditor.lib.hiddenSection');
    return group.kind === 'topic' ? topic(group.name) : group.name;
  }

  function filter(chip: LibraryFilter, isSystemTab: boolean) {
    // The 'all' chip carries no tab of its own, so the caller has to say which wording fits.
    if (chip.kind === 'all') return t(isSystemTab ? 'editor.categoryAll' : 'editor.allDashboards');
    if (chip.kind === 'hidden') return t('dashEditor.lib.hidden');
    return chip.kind === 'topic' ? topic(chip.name) : chip.name;
  }

  /** The line beside a tile's source marks. */
  function sources(item: LibraryItem) {
    const { required, missing } = item;
    // At least one source is missing in this branch, so the choice is just between one and
    // several.
    if (!isAvailable(item)) {
      return t(
        missing.length === 1 ? 'dashEditor.lib.notConnectedOne' : 'dashEditor.lib.notConnectedMany',
      );
    }
    // False unless exactly one source is required; none and several both get the counted text.
    const only = required.length === 1 && required[0];
    const names = only ? pluginName(only) : t('dashEditor.lib.sources', { n: required.length });
    return `${names} · ${period(item)}`;
  }

  function origin(item: LibraryItem) {
    if (item.topic)
      return [t('dashEditor.lib.originSystem'), topic(item.topic), period(item)].join(' · ');
    const place = item.hidden
      ? t('dashEditor.lib.hiddenSection')
      : t('dashEditor.lib.originDashboard', { name: item.dashboardName });
    return `${place} · ${period(item)}`;
  }

  return { pluginName, section, filter, sources, origin };
}
