/*
 * Lays out three fixed steps for a file that has to be converted, shared and pasted again.
 * `SheetsWizard` shows it as the footer's remedy for one error code.
 */
import { View } from 'react-native';
import { useT } from '@/i18n/translate';
import { CopyRow, GuideStep } from '../forms/wizardParts';
import { surfaceStyles, type Surface } from '../forms/wizardStyles';
import { block } from './blockStyles';

/** How to turn an Excel file into a spreadsheet that can be read. */
export function OfficeFileGuide({
  address,
  surface,
}: {
  /**
   * If it is missing, the second step keeps its text and only the row for copying is left out.
   */
  address?: string | null;
  surface: Surface;
}) {
  const t = useT();
  return (
    <View style={[block.box, surfaceStyles(surface).block, block.guide, block.spaced]}>
      <GuideStep number={1} text={t('csrc.gs.officeSave')} />
      <GuideStep number={2} text={t('csrc.gs.officeShare')}>
        {address ? <CopyRow value={address} surface={surface} /> : null}
      </GuideStep>
      <GuideStep last number={3} text={t('csrc.gs.officePaste')} />
    </View>
  );
}
