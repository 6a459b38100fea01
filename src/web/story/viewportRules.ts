/**
 * Builds the style sheet text that sizes a story's slides for portrait and landscape and that
 * pauses or shortens their animations. State classes on the root element choose which rules apply,
 * and the `--viewer-*` custom properties have to be set on the page for the sizes and the scale to
 * resolve.
 */
const ROOT = '#pelmora-story';
/**
 * Portrait is the absence of the landscape class, so the two layouts never apply together.
 */
const PORTRAIT = `${ROOT}:not(.viewer-landscape) .story-frame`;
const LANDSCAPE = `${ROOT}.viewer-landscape .story-frame`;
const SOFT = `${ROOT} .decoration-soft`;

/**
 * Lists the active frame, its descendants and their `::before` and `::after`. The pseudo-elements
 * need selectors of their own, because `*` doesn't match them and the animation properties aren't
 * inherited.
 */
const shownWhile = (state: string) =>
  ['', ' *', ' *::before', ' *::after']
    .map((part) => `${ROOT}.${state} .story-frame.story-active${part}`)
    .join(',');

/** Fits a page's slides to the viewport. The rules for soft decoration keep its first frame cheap to paint. */
export const VIEWPORT_RULES = `
${PORTRAIT} { padding: 0 !important; align-items: flex-start; justify-content: flex-start }
${PORTRAIT} > .slide {
  width: 900px !important; height: var(--viewer-height) !important;
  transform: scale(var(--viewer-scale)) !important; transform-origin: 0 0 !important
}
${PORTRAIT} > .slide > .v3-meta { display: none !important }
${PORTRAIT} > .slide > :is(.v3-body, .lc-cover, .dc-cover, .bo-cover, .lc-content, .dc-content, .bo-content) {
  top: var(--viewer-content-top) !important; bottom: var(--viewer-content-bottom) !important
}
${PORTRAIT} > .slide > .v3-footer { bottom: var(--viewer-footer-bottom) !important }
${shownWhile('viewer-paused')} { animation-play-state: paused !important }
${shownWhile('viewer-reduced')} {
  animation-duration: 0.01ms !important; animation-delay: 0s !important; animation-iteration-count: 1 !important
}
${LANDSCAPE} {
  padding: var(--viewer-top) 0 var(--viewer-bottom); align-items: center; justify-content: center
}
${LANDSCAPE} > .slide {
  width: 1600px !important; height: 900px !important; flex-shrink: 0;
  transform: scale(var(--viewer-scale)) !important; transform-origin: center !important
}
${SOFT} :is(.v3-deco, .dc-beam, .lc-orb, .bo-slash) { animation: none !important; clip-path: none !important }
${SOFT} .dc-signal::before, ${SOFT} .dc-signal::after, ${SOFT} .dc-beam {
  transform: translateZ(0); will-change: transform
}
${SOFT} .dc-signal { animation: none !important }
`;
