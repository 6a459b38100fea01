/*
 * Shows a widget's variants one page at a time in a sheet, where the user can choose one or ask
 * for changes. The outer component loads the list and draws a fallback until `openChoice` finds
 * something to show; `VariantsBody` then holds the page and whether the edit form is open. A
 * choice runs through `useVariantSelect` and, once saved, calls `onChanged` and closes the sheet.
 * A wish runs through `useVariantEdit`, and a new job closes the edit form first and then this
 * sheet.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PeriodParams, WidgetSurface } from '@/api/dashboards/period';
import type { VariantList } from '@/api/dashboards/widgetVersions';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { colors } from '@/ui/tokens/colors';
import { useHistoryWidgetDetail } from '../../detail/useHistoryWidgetDetail';
import { useVariantEdit } from '../edit/useVariantEdit';
import { VariantEditSheet } from '../edit/VariantEditSheet';
import { useVariantSelect } from '../useVariantSelect';
import { openChoice, useWidgetVariants } from '../useWidgetVariants';
import type { VariantSubject } from '../variant';
import { VariantPager } from '../VariantPager';
import { VariantPreview, type VariantDetailRequest } from '../VariantPreview';
import { VariantsFallback, VariantsHint } from '../VariantsFallback';
import { VariantCard } from './VariantCard';

/**
 * The widest the content column may get on each surface. `styles.column` fills the sheet up to
 * this width and is centred beyond it.
 */
const MAX_WIDTH = { mobile: 820, desktop: 1262 };

type Props = {
  visible: boolean;
  onClose: () => void;
  orgId: string;
  dashboardId: string;
  /**
   * Null loads nothing and shows the fallback, even if a list is still held from an earlier
   * widget.
   */
  widgetId: string | null;
  surface?: WidgetSurface;
  query: PeriodParams;
  /** Called after a variant was chosen. */
  onChanged?: () => void;
  /** The card's title; without it the sheet offers no editing. */
  title?: string;
};

/** Compares a widget's variants page by page in a card sheet. */
export default function WidgetVariantsSheet(props: Props) {
  const { visible, onClose, orgId, dashboardId, widgetId, query } = props;
  const { surface = 'mobile', title = '' } = props;
  const t = useT();
  const { bottom } = useSafeAreaInsets();
  // Enabled only while visible: each opening drops the held list and loads it again, while closing
  // keeps it, so the pages don't turn into the fallback as the sheet goes away.
  const variants = useWidgetVariants(orgId, dashboardId, widgetId, visible);
  const detail = useHistoryWidgetDetail(visible);
  // Null after an error too, so a failed reload replaces the pages with the fallback although
  // `variants.data` still holds the last list.
  const list = openChoice(variants);

  return (
    <Sheet
      card
      name="widget_variants"
      title={t(variants.data?.pending ? 'editor.variantsChooseTitle' : 'editor.variantsTitle')}
      visible={visible}
      onClose={onClose}
      backgroundColor={colors.bg}
      modalHost={detail.host}
    >
      <SheetScroll
        contentContainerStyle={[
          styles.column,
          { maxWidth: MAX_WIDTH[surface], paddingBottom: bottom + 24 },
        ]}
      >
        {list && widgetId ? (
          <VariantsBody
            key={widgetId}
            list={list}
            subject={{ orgId, dashboardId, widgetId, surface, query }}
            title={title}
            onOpenDetail={detail.openWidgetDetail}
            onEditStarted={onClose}
            onSelected={() => {
              // Runs before `onClose`, so the caller learns of the choice before it is asked to
              // hide the sheet.
              props.onChanged?.();
              onClose();
            }}
          />
        ) : (
          <VariantsFallback variants={variants} previewHeight={240} />
        )}
      </SheetScroll>
    </Sheet>
  );
}

type BodyProps = {
  list: VariantList;
  subject: VariantSubject;
  title: string;
  onOpenDetail: (request: VariantDetailRequest) => void;
  onSelected: () => void;
  /**
   * Called only when a new job has begun; a busy or failed start leaves this sheet open.
   */
  onEditStarted: () => void;
};

/**
 * Mounted with the widget id as its key, so another widget starts at the first page with the edit
 * form closed. The parent renders it only for a list with at least one variant.
 */
function VariantsBody({
  list,
  subject,
  title,
  onOpenDetail,
  onSelected,
  onEditStarted,
}: BodyProps) {
  const t = useT();
  // 0-based and kept as the pager set it, so it may lie past the end of a list that got shorter.
  // Use `page` for lookups.
  const [chosenPage, setPage] = useState(0);
  const [editing, setEditing] = useState(false);
  const { select, selecting } = useVariantSelect({ ...subject, onSelected });
  const edit = useVariantEdit({
    ...subject,
    title,
    onStarted() {
      setEditing(false);
      onEditStarted();
    },
  });
  // Holds the page to the last variant: a chosen page of 3 with three variants gives min(3, 2) =
  // 2. An empty list would give -1, whose lookup is undefined, and the check below then renders
  // nothing.
  const page = Math.min(chosenPage, list.variants.length - 1);
  const variant = list.variants[page];
  if (!variant) return null;

  // The card's key is the version id, so turning the page mounts a new card and preview instead of
  // reusing the ones of the last variant. `page` is 0-based, while the card's position and the
  // edit form's number are 1-based: page 1 is shown as 2.
  return (
    <>
      <VariantsHint>{t(hintOf(list))}</VariantsHint>
      <VariantPager count={list.variants.length} index={page} onChange={setPage} />
      <VariantCard
        key={variant.version_id}
        variant={variant}
        position={page + 1}
        pending={list.pending}
        why={list.why}
        busy={selecting}
        onSelect={select}
        preview={
          <VariantPreview
            subject={subject}
            versionId={variant.version_id}
            onOpenDetail={onOpenDetail}
          />
        }
      />
      {title !== '' && (
        <Button
          variant="ghost"
          label={t('editor.variantEditAction')}
          style={styles.edit}
          onPress={() => setEditing(true)}
        />
      )}
      <VariantEditSheet
        visible={editing}
        onClose={() => setEditing(false)}
        widgetId={subject.widgetId}
        cardTitle={title}
        variantNumber={page + 1}
        busy={edit.starting}
        onSubmit={edit.submit}
      />
    </>
  );
}

/**
 * Gives a translation key. `kind` is tested first, so an edit keeps its own hint whether or not
 * the choice is pending.
 */
function hintOf({ kind, pending }: VariantList) {
  if (kind === 'edit') return 'editor.variantsHintEdit';
  return pending ? 'editor.variantsHintPending' : 'editor.variantsHint';
}

const styles = StyleSheet.create({
  column: { width: '100%', alignSelf: 'center', gap: 14, padding: 16 },
  edit: { alignSelf: 'center' },
});
