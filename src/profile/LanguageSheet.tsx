/*
 * Lists the languages of `LOCALES` with the current one marked, and applies a choice at once,
 * without a separate confirmation.
 */
import { track } from '@/analytics/analytics';
import { setLocale, useLocale } from '@/i18n/locale';
import { LOCALES, type LocaleCode } from '@/i18n/locales';
import { useT } from '@/i18n/translate';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetRow } from '@/ui/sheet/SheetRow';

type Props = {
  /** The sheet's analytics name. */
  name: string;
  visible: boolean;
  onClose: () => void;
  onPicked?: (locale: LocaleCode) => void;
};

export default function LanguageSheet({ name, visible, onClose, onPicked }: Props) {
  const t = useT();
  const current = useLocale();

  // The locale is set before `onPicked` runs, and the sheet closes last. Pressing the current
  // language takes the same path, so it is tracked as well.
  function pick(locale: LocaleCode) {
    setLocale(locale);
    onPicked?.(locale);
    track('language_changed', { locale });
    onClose();
  }

  return (
    <Sheet visible={visible} title={t('profile.language')} name={name} onClose={onClose}>
      {LOCALES.map(({ code, native }) => (
        <SheetRow
          key={code}
          label={native}
          selected={code === current}
          onPress={() => pick(code)}
        />
      ))}
    </Sheet>
  );
}
