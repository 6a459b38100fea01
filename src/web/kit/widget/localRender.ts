import { htmlNode } from '../core/nodes';
import { scopedLocalCss } from './localCss';
import type { LocalRender, WidgetOptions } from './widgetSpec';

type Decorate = (block: Element, ...input: unknown[]) => void;

/** A decorated block's hooks for starting its script and disconnecting its observer. */
type DecoratedBlock = HTMLElement & {
  __pelmoraDecorate?: (decorate: Decorate) => void;
  __pelmoraUndecorate?: () => void;
};

/** Gives a built block the style sheet and the script of its own. */
export function applyLocalRender(
  block: DecoratedBlock,
  id: string,
  { css, javascript }: LocalRender,
  data: unknown,
  { surface, presentation }: Required<WidgetOptions>,
): void {
  const document = block.ownerDocument;
  block.setAttribute('data-pelmora-local-render', id);
  if (css) {
    const style = { 'data-pelmora-local-render-style': id };
    block.prepend(htmlNode(document, 'style', style, scopedLocalCss(id, css)));
  }
  if (!javascript) return;

  block.__pelmoraUndecorate?.();
  const kit = Object.freeze({ ...window.PelmoraWidgetKit?.v1 });
  block.__pelmoraDecorate = (decorate) => {
    // The script's own mutations must not rerun it; other mutations must.
    const run = () => {
      watch.disconnect();
      try {
        decorate(block, data, window.__WIDGET_CONTEXT__, surface, presentation, kit);
      } finally {
        watch.observe(block, { childList: true, subtree: true });
      }
    };
    const watch = new MutationObserver(run);
    block.__pelmoraUndecorate = () => {
      watch.disconnect();
      delete block.__pelmoraDecorate;
      delete block.__pelmoraUndecorate;
    };
    run();
  };
  // The CSP allows only inline scripts, not `eval`; an error stays inside the script.
  const source = `((script) => {
const block = script.parentElement;
script.remove();
block?.__pelmoraDecorate?.(function (block, data, context, surface, presentation, kit) {
${javascript}
});
})(document.currentScript);`;
  block.append(htmlNode(document, 'script', { 'data-pelmora-local-render-script': id }, source));
}

/** Disconnects the observer of every block script under the root. */
export function removeLocalRenders(root: HTMLElement): void {
  const blocks = root.querySelectorAll<DecoratedBlock>('[data-pelmora-local-render]');
  for (const block of blocks) block.__pelmoraUndecorate?.();
}
