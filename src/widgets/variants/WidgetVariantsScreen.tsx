/*
 * Loads a widget's variants and shows either the stage with its footer or the fallback. The screen
 * owns the page number and hands it to the stage and the edit sheet, so the buttons, the carousel
 * and the sheet agree on one variant. Selecting a variant and starting an edit both end by going
 * back. The edit sheet lies outside the conditional, so it stays mounted when the list goes away.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { canManageDashboardContent } from '@/lib/roles';
import type { ScreenProps } from '@/lib/routes';
import { GestureRoot } from '@/platform/input/gestureRoot';
import { Button } from '@/ui/controls/Button';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { PushHeader } from '@/ui/screen/PushHeader';
import { StickyFooter } from '@/ui/screen/StickyFooter';
import { colors } from '@/ui/tokens/colors';
import { VariantStage } from './carousel/VariantStage';
import { useVariantEdit } from './edit/useVariantEdit';
import { VariantEditSheet } from './edit/VariantEditSheet';
import { useVariantSelect } from './useVariantSelect';
import { openChoice, useWidgetVariants } from './useWidgetVariants';
import { canChoose } from './variant';
import { VariantsFallback } from './VariantsFallback';

/** Pages through a widget's designs, to choose one or to ask the AI for others. */
export default function WidgetVariantsScreen({
  params,
  navigation,
}: ScreenProps<'widget-variants'>) {
  const t = useT();
  useRouteOrg(params.orgId, navigation, canManageDashboardContent);
  const variants = useWidgetVariants(params.orgId, params.dashboardId, params.widgetId, true);
  // The page last asked for. It may lie past the end of the list, so the code below reads the
  // clamped page instead.
  const [chosenPage, setPage] = useState(0);
  const [editing, setEditing] = useState(false);
  const { select, selecting } = useVariantSelect({ ...params, onSelected: navigation.goBack });
  const edit = useVariantEdit({
    ...params,
    // Closes the sheet as well as leaving the screen, so the sheet is not left open over the one
    // that follows.
    onStarted() {
      setEditing(false);
      navigation.goBack();
    },
  });
  const list = openChoice(variants);
  // The list can become shorter while the chosen page stays: with page 3 chosen and two variants
  // left, min(3, 1) shows page 1. An empty list gives -1, where no variant is found, and the
  // fallback takes over.
  const page = list ? Math.min(chosenPage, list.variants.length - 1) : 0;
  const variant = list?.variants[page];

  return (
    <View style={styles.screen}>
      <PushHeader
        masked
        title={t(variants.data?.pending ? 'editor.variantsChooseTitle' : 'editor.variantsTitle')}
        caption={params.title}
        onBack={navigation.goBack}
      />
      {list && variant ? (
        <GestureRoot>
          <VariantStage list={list} subject={params} page={page} onPageChange={setPage} />
          <StickyFooter>
            <View style={styles.actions}>
              <Button
                variant="ghost"
                label={t('editor.variantEditAction')}
                style={!canChoose(variant, list.pending) && styles.wide}
                onPress={() => setEditing(true)}
              />
              {canChoose(variant, list.pending) && (
                <Button
                  label={t(
                    variant.is_previous ? 'editor.variantsRestore' : 'editor.variantsSelect',
                  )}
                  haptic={false}
                  loading={selecting}
                  style={styles.wide}
                  onPress={() => void select(variant)}
                />
              )}
            </View>
          </StickyFooter>
        </GestureRoot>
      ) : (
        <ScrollView contentContainerStyle={styles.fallback}>
          <VariantsFallback variants={variants} previewHeight={320} />
        </ScrollView>
      )}
      <VariantEditSheet
        visible={editing}
        onClose={() => setEditing(false)}
        widgetId={params.widgetId}
        cardTitle={params.title}
        variantNumber={page + 1}
        busy={edit.starting}
        onSubmit={edit.submit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  fallback: { padding: 16 },
  actions: { flexDirection: 'row', gap: 10 },
  wide: { flex: 1 },
});
