/*
 * Draws a tinted box with a label and, if there is one, a body. The kind picks both colours and
 * the label used when none is given. The body is markdown, which the box hands to its caller's
 * `renderBody` instead of drawing it itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useT } from '@/i18n/translate';
import { colors } from '../../tokens/colors';
import { fonts } from '../../tokens/fonts';
import type { CalloutKind } from '../markdownStyles';
import { PassageText } from '../PassageText';

type Props = {
  kind: CalloutKind;
  /** Empty for the usual label of its kind. */
  label: string;
  body: string;
  renderBody: (markdown: string, kind: CalloutKind) => ReactNode;
  style?: ViewStyle;
};

export function Callout({ kind, label, body, renderBody, style }: Props) {
  const t = useT();
  return (
    <View style={[look.box, boxColors[kind], style]}>
      <PassageText style={[look.label, labelColors[kind]]}>
        {label || t(usualLabels[kind])}
      </PassageText>
      {body !== '' && renderBody(body, kind)}
    </View>
  );
}

/**
 * `Callout` looks each kind up in this map and in both colour sheets, so a new kind needs an entry
 * in all three.
 */
const usualLabels = { important: 'chat.mdImportant', warning: 'chat.mdWarning' } as const;

const look = StyleSheet.create({
  box: { borderRadius: 16, paddingHorizontal: 14, paddingTop: 10, paddingBottom: 11 },
  label: { marginBottom: 3, fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 17 },
});

const boxColors = StyleSheet.create({
  important: { backgroundColor: colors.brandSoft },
  warning: { backgroundColor: colors.warnSoft },
});

const labelColors = StyleSheet.create({
  important: { color: colors.brand },
  warning: { color: colors.warnInk },
});
