const TEXT_PROPERTIES = [
  'color',
  'font-family',
  'font-size',
  'font-weight',
  'line-height',
  'font-variant-numeric',
];

/** As if the element weren't there: it passes its look on and takes no place. */
export const CONTEXT_STYLE = 'display:contents!important';

/** Copies the colours and fonts that an element elsewhere in the page would inherit from the root. */
export function copyLook(root: Element, context: HTMLElement): void {
  const look = getComputedStyle(root);
  context.style.cssText = CONTEXT_STYLE;
  for (const name of [...customProperties(root, look), ...TEXT_PROPERTIES]) {
    context.style.setProperty(name, look.getPropertyValue(name));
  }
}

function customProperties(root: Element, look: CSSStyleDeclaration): Iterable<string> {
  const listed = [...look].filter(isCustom);
  if (listed.length > 0) return listed;
  // Most browsers omit custom properties from computed styles, so collect their names from the sheets.
  const names = new Set<string>();
  const collect = (style: CSSStyleDeclaration) =>
    [...style].filter(isCustom).forEach((name) => names.add(name));
  for (let element: Element | null = root; element; element = element.parentElement) {
    if (element instanceof HTMLElement || element instanceof SVGElement) collect(element.style);
  }
  for (const sheet of document.styleSheets) collectFromRules(sheet, collect);
  return names;
}

type Collect = (style: CSSStyleDeclaration) => void;

function collectFromRules(holder: CSSStyleSheet | CSSRule, collect: Collect) {
  if (holder instanceof CSSStyleRule) collect(holder.style);
  for (const rule of rulesOf(holder)) collectFromRules(rule, collect);
}

function rulesOf(holder: CSSStyleSheet | CSSRule): Iterable<CSSRule> {
  try {
    return 'cssRules' in holder ? (holder.cssRules as CSSRuleList) : [];
  } catch {
    return []; // a cross-origin sheet
  }
}

function isCustom(name: string): boolean {
  return name.startsWith('--');
}
