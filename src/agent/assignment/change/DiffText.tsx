/*
 * Renders diff pieces as nested text inside one text element: unchanged text stays plain,
 * deletions are struck through and insertions get a soft background.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { assignmentStyles as shared } from '../assignmentStyles';
import type { Piece } from './conditionDiff';

/**
 * A space goes between a deletion and the insertion right after it, since marked pieces carry no
 * outer whitespace and would run together.
 */
export function DiffText({ pieces }: { pieces: readonly Piece[] }) {
  return (
    <AppText style={shared.body}>
      {pieces.map(({ kind, text }, index) => (
        <Fragment key={index}>
          {kind === 'ins' && pieces[index - 1]?.kind === 'del' && ' '}
          {kind === 'same' ? (
            text
          ) : (
            <AppText style={kind === 'del' ? shared.struck : styles.inserted}>{text}</AppText>
          )}
        </Fragment>
      ))}
    </AppText>
  );
}

const styles = StyleSheet.create({ inserted: { backgroundColor: colors.brandSoft } });
