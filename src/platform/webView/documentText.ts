import { withMarkupFirst } from '../../lib/pages/pageMarkup';
import { DIALOG_GUARD_SCRIPT, LEAK_GUARD_SCRIPT } from '../../web/bundled/pageGuards';

/** Has all markup that scripts add go through the leak guard's policy, and allows no other policy. */
const GUARDED_MARKUP = `<meta http-equiv="Content-Security-Policy" content="require-trusted-types-for 'script'; trusted-types default">`;

/** The page as it is shown: with scripts that run before any of its own. */
export function withFirstScripts(html: string, ...scripts: (string | undefined)[]): string {
  const elements = [LEAK_GUARD_SCRIPT, DIALOG_GUARD_SCRIPT, ...scripts]
    .filter((script) => script !== undefined)
    // "</script" inside a text of the script would end the element early.
    .map((script) => `\n<script>${script.replaceAll('</script', '<\\/script')}</script>`);
  return withMarkupFirst(html, GUARDED_MARKUP + elements.join(''));
}
