/*
 * Splits styles into text properties, which nested nodes inherit, and view properties, which stay
 * on one box. Both halves test against TEXT_PROPERTIES, so a property missing from that set goes
 * to the box. Style attributes from the parser are turned into text properties as well.
 */
import type { TextStyle, ViewStyle } from 'react-native';

const TEXT_PROPERTIES: ReadonlySet<string> = new Set<keyof TextStyle>([
  'color',
  'fontFamily',
  'fontSize',
  'fontStyle',
  'fontVariant',
  'letterSpacing',
  'lineHeight',
  'textAlign',
  'textDecorationLine',
]);

/** The text properties of a style. */
export function textPart(style: TextStyle = {}): TextStyle {
  return Object.fromEntries(Object.entries(style).filter(([name]) => TEXT_PROPERTIES.has(name)));
}

/** The view properties of a style. */
export function boxPart(style: TextStyle = {}): ViewStyle {
  return Object.fromEntries(Object.entries(style).filter(([name]) => !TEXT_PROPERTIES.has(name)));
}

const DECLARATIONS = new Map<string, (value: string) => TextStyle>([
  ['font-family', (fontFamily) => ({ fontFamily })],
  ['font-size', (size) => ({ fontSize: Number.parseFloat(size) })],
  ['line-height', (height) => ({ lineHeight: Number.parseFloat(height) })],
  ['text-align', (side) => ({ textAlign: SIDES.find((known) => known === side) })],
]);
const SIDES = ['left', 'center', 'right'] as const;

/** The style attribute that the parser or a plug-in gave to a node. */
export function attributeStyle(css: string | number = ''): TextStyle {
  return String(css)
    .split(';')
    .reduce<TextStyle>((style, declaration) => {
      const [name = '', value = ''] = declaration.split(':').map((part) => part.trim());
      // An unknown name spreads undefined and adds nothing, and a later declaration replaces an
      // earlier one: "text-align:center;color:red" gives just textAlign "center".
      return { ...style, ...DECLARATIONS.get(name)?.(value) };
    }, {});
}
