/*
 * Shows a sheet in which an organisation's logo, name and description are edited. The two texts
 * are drafts held by `useOrgTexts` and wait for the save button, while the logo has its own
 * control and is stored apart from them. Once both texts are stored the sheet closes; after a
 * failure it stays open with a note.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { canRenameOrganization } from '@/lib/roles';
import { GROWS_WITH_TEXT } from '@/platform/input/growingField';
import { useOrgs, type Org } from '@/session/organisations';
import { Button } from '@/ui/controls/Button';
import { confirmUnsaved } from '@/ui/feedback/confirmUnsaved';
import { Private } from '@/ui/feedback/Private';
import { FieldInput, FieldRow } from '@/ui/forms/fieldRows';
import { FormBody } from '@/ui/forms/FormBody';
import { StatusNote } from '@/ui/forms/StatusNote';
import { GroupFooter } from '@/ui/lists/InsetGroup';
import { RowGroup } from '@/ui/lists/RowGroup';
import { Revealed } from '@/ui/screen/revealed';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { EditableLogo } from './EditableLogo';
import { useOrgTexts } from './useOrgTexts';

type Props = {
  visible: boolean;
  /** Stays the one that the sheet was opened for, also when the user switches to another. */
  org: Org;
  onClose: () => void;
};

/** An organisation's logo, name and description. */
export default function OrgBrandSheet(props: Props) {
  // React throws away a component whose key has changed, so with a new key the form starts without
  // the failure note and other state of an earlier opening.
  return <OrgBrand key={useOpeningKey(props.visible)} {...props} />;
}

function OrgBrand({ visible, org: opened, onClose }: Props) {
  const t = useT();
  // Looks the organisation up by id in the current list, so a new logo or name reaches the open
  // sheet. The copy taken at opening serves when the list doesn't hold that organisation.
  const org = useOrgs().find(({ id }) => id === opened.id) ?? opened;
  const texts = useOrgTexts(org, visible);
  const { name, about, changed, isValid, saving, failure } = texts;
  // Governs the name field alone: without the right to rename, the name is still shown, in the
  // secondary colour and fixed, and the description can be edited.
  const canRename = canRenameOrganization(org.role);

  // Closes on a true result only, which means that both texts are stored. Otherwise the sheet has
  // to stay, since it holds the failure note and the text to try again.
  async function save() {
    Keyboard.dismiss();
    if (await texts.save()) onClose();
  }

  // `dirty` covers the two texts and not the logo, which has no draft to lose. The question about
  // unsaved changes offers saving only with a valid name and no save under way: with a blank name
  // `onSave` is undefined, and what remains is to discard or to go on editing. The button is
  // disabled for a blank name too, and also when nothing has changed.
  return (
    <Sheet
      card
      visible={visible}
      name="org_brand"
      title={t('org.brand.title')}
      backgroundColor={colors.bg}
      dirty={changed}
      onCloseAttempt={() =>
        confirmUnsaved({
          onSave: isValid && !saving ? () => void save() : undefined,
          onDiscard: onClose,
        })
      }
      onClose={onClose}
    >
      <FormBody
        footer={
          <Button
            label={t('common.save')}
            haptic={false}
            disabled={!changed || !isValid}
            loading={saving}
            onPress={() => void save()}
          />
        }
      >
        <View style={styles.logo}>
          <EditableLogo org={org} />
          <AppText variant="caption" style={styles.hint}>
            {t('org.brand.logoHint')}
          </AppText>
        </View>
        <Private>
          <RowGroup>
            <FieldRow stacked label={t('org.renameTitle')}>
              <FieldInput
                aria-label={t('org.renameTitle')}
                value={name}
                onChangeText={texts.setName}
                editable={canRename}
                maxLength={255}
                autoCapitalize="sentences"
                enterKeyHint="done"
                style={!canRename && styles.fixed}
              />
            </FieldRow>
          </RowGroup>
        </Private>
        <Private style={styles.about}>
          <RowGroup>
            <FieldRow stacked label={t('org.brand.about')}>
              <FieldInput
                multiline
                aria-label={t('org.brand.about')}
                placeholder={t('org.brand.aboutPlaceholder')}
                value={about}
                onChangeText={texts.setAbout}
                scrollEnabled={false}
                autoCorrect
                autoCapitalize="sentences"
                style={styles.long}
              />
            </FieldRow>
          </RowGroup>
        </Private>
        <GroupFooter>{t('org.brand.aboutHint')}</GroupFooter>
        {failure && (
          <Revealed>
            <StatusNote kind="bad" text={failure} />
          </Revealed>
        )}
      </FormBody>
    </Sheet>
  );
}

/**
 * `textAlignVertical` matters on Android, which would otherwise centre a short description in the
 * field of at least 96.
 */
const styles = StyleSheet.create({
  logo: { paddingTop: 12, paddingBottom: 18 },
  hint: { marginTop: 14, textAlign: 'center' },
  fixed: { color: colors.textSecondary },
  about: { marginTop: 14 },
  long: { ...GROWS_WITH_TEXT, minHeight: 96, textAlignVertical: 'top' },
});
