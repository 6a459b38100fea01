import { DIALOG_GUARD_SCRIPT, LEAK_GUARD_SCRIPT } from '@/web/bundled/pageGuards';

/** Has all markup that scripts add go through the leak guard's policy, and allows no other policy. */
const GUARDED_MARKUP = `<meta http-equiv="Content-Security-Policy" content="require-trusted-types-for 'script'; trusted-types default">`;

/**
 * The page as it is shown: with scripts that run before any of its own. They come first whatever the page begins with:
 * browsers ignore its document type then, and still read the attributes of its `html` tag.
 */
export function withFirstScripts(html: string, ...scripts: (string | undefined)[]): string {
  const elements = [LEAK_GUARD_SCRIPT, DIALOG_GUARD_SCRIPT, ...scripts].map(scriptElement).join('');
  return `<!doctype html>${GUARDED_MARKUP}${elements}${html}`;
}

/** Kept, because all cards of a feed get the same few scripts, and some are long. */
const finished = new Map<string, string>();

function scriptElement(script: string | undefined): string {
  if (script === undefined) return '';
  let element = finished.get(script);
  if (element === undefined) {
    // "</script" inside a text of the script would end the element early.
    element = `\n<script>${script.replaceAll('</script', '<\\/script')}</script>`;
    finished.set(script, element);
  }
  return element;
}
