import { colors } from '@/ui/tokens/colors';

export type DetailMeasures = {
  /** The safe area insets of an opened widget, in screen pixels. */
  detailTopInset?: number;
  detailBottomInset?: number;
  /** How much larger an opened widget is drawn than its card: 1 to 1.25. */
  detailScale?: number;
  /** The height of the card that the opened widget grows out of. */
  detailSourceHeight?: number;
};

const THEME = Object.entries(colors).map(([name, color]) => [
  `--${name.replace(/[A-Z]/g, (capital) => `-${capital.toLowerCase()}`)}`,
  color,
]);

const TYPE_SIZES = [
  ['--widget-font-caption', '12px'],
  ['--widget-font-body', '14px'],
  ['--widget-font-title', '18px'],
  ['--widget-font-metric', '32px'],
  ['--widget-font-hero', '44px'],
];

/** The theme and layout variables that widgets read, as `:root` declarations. */
export function rootVariables(measures: DetailMeasures): string {
  const { detailTopInset = 68, detailBottomInset = 28, detailSourceHeight } = measures;
  const scale = Math.min(1.25, Math.max(1, measures.detailScale ?? 1));
  const inset = (size: number) => `${Math.max(0, Math.round(size))}px`;
  const logicalInset = (size: number) => `${(Math.max(0, size) / scale).toFixed(6)}px`;
  const variables = [
    ...THEME,
    ...TYPE_SIZES,
    ['--pelmora-detail-top-inset', inset(detailTopInset)],
    ['--pelmora-detail-bottom-inset', inset(detailBottomInset)],
    ['--pelmora-detail-scale', String(Number(scale.toFixed(6)))],
    ['--pelmora-detail-top-inset-logical', logicalInset(detailTopInset)],
    ['--pelmora-detail-bottom-inset-logical', logicalInset(detailBottomInset)],
    ['--pelmora-close-slot', '56px'],
  ];
  if (detailSourceHeight !== undefined) {
    const height = Number(Math.max(1, detailSourceHeight).toFixed(3));
    variables.push(['--pelmora-detail-source-height', `${height}px`]);
  }
  return variables.map((variable) => variable.join(':')).join(';');
}
