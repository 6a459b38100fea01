import { check } from '../core/check';

/** A block's own style sheet, confined to the block: flat rules, each of whose selectors starts at it. */
export function scopedLocalCss(id: string, css: string): string {
  const name = `render.css block «${id}»`;
  const rules = withoutComments(css).trim();
  check(rules !== '', `${name} пуст`);
  check(!rules.includes('@'), `${name} не поддерживает @-rules`);
  for (const rule of rules.split('}')) {
    if (rule.trim() === '') continue;
    const [selectors = '', declarations = '', ...nested] = rule.split('{');
    check(rule.includes('{') && nested.length === 0, `${name} требует плоские CSS-правила`);
    check(
      selectors.trim() !== '' && declarations.trim() !== '',
      `${name} содержит неполное правило`,
    );
    check(
      selectors.split(',').every((selector) => selector.trim().startsWith(':scope')),
      `каждый selector ${name} обязан начинаться с :scope`,
    );
    check(!/[+~]|\|\|/.test(selectors), `${name} не поддерживает sibling combinators`);
  }
  return rules.replace(/:scope\b/g, `[data-pelmora-block-id="${id}"]`);
}

/** Removing one comment can form another, which could hide a rule. */
function withoutComments(css: string): string {
  let rest = css;
  while (rest.includes('/*')) rest = rest.replace(/\/\*[^]*?(\*\/|$)/g, '');
  return rest;
}
