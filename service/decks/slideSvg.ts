/*
 * Lays out a slide's title, headline, figure and note, and builds the SVG document that pictures
 * are drawn from. `slideContent` places the parts in coordinates of their own, and `slideSvg` sets
 * the result into a full slide with background, glow, footer and page number. The orientation of
 * the deck selects both the layout and the outer size.
 */
import { SLIDE_SIZES, type Deck, type Slide } from './deck.ts';
import { drawFigure } from './slideFigures.ts';
import { DECK_FONT, entering, paragraph, text } from './svgText.ts';

/** Where a slide's content lies in its picture, and its parts within that content. */
const LAYOUTS = {
  portrait: {
    content: { x: 60, y: 90, width: 780, height: 1380 },
    headline: { x: 0, y: 64, width: 780, height: 310 },
    headlineSize: 66,
    figure: { x: 0, y: 390, width: 780, height: 720 },
    note: { x: 0, y: 1160, width: 780, height: 220 },
  },
  landscape: {
    content: { x: 90, y: 90, width: 1420, height: 690 },
    headline: { x: 0, y: 64, width: 580, height: 350 },
    headlineSize: 58,
    figure: { x: 640, y: 0, width: 780, height: 690 },
    note: { x: 0, y: 430, width: 570, height: 270 },
  },
};

/** A slide's content without its background. The story page and the pictures share it. */
export function slideContent({ orientation, theme }: Deck, slide: Slide, attributes = ''): string {
  const { content, headline, headlineSize, figure, note } = LAYOUTS[orientation];
  // The orders follow the reading: title 0, headline 1, the figure's parts from 2, the note 8,
  // which is 560 ms.
  const parts = [
    entering(
      'rise',
      0,
      text(slide.title.toUpperCase(), 0, 32, { size: 30, fill: theme.accent, bold: true }),
    ),
    entering(
      'rise',
      1,
      paragraph(slide.headline, headline, { size: headlineSize, fill: theme.ink, bold: true }),
    ),
    drawFigure(slide.figure, figure, theme),
    entering('rise', 8, paragraph(slide.note, note, { size: 33, fill: theme.muted })),
  ];
  // Overflow stays visible because parts may pass the content's edge: the landscape note's box
  // ends at 430 + 270 = 700, the content at 690. `attributes` give the place and size within the
  // parent.
  return `<svg viewBox="0 0 ${content.width} ${content.height}" overflow="visible" font-family="${DECK_FONT}, sans-serif" ${attributes}>${parts.join('')}</svg>`;
}

/** A whole slide as an SVG document. */
export function slideSvg(deck: Deck, slide: Slide): string {
  // The page number below is found by identity, so `slide` must be an element of `deck.slides`,
  // not an equal copy.
  const { theme, slides } = deck;
  const { width, height } = SLIDE_SIZES[deck.orientation];
  // Its `x` also serves as the footer's margin on both sides.
  const { content } = LAYOUTS[deck.orientation];
  const footer = { size: 26, fill: theme.muted };
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="${DECK_FONT}, sans-serif">
<radialGradient id="glow" gradientUnits="userSpaceOnUse" cx="${width}" cy="0" r="1100"><stop stop-color="${theme.glow}" stop-opacity="0.7"/><stop offset="1" stop-color="${theme.glow}" stop-opacity="0"/></radialGradient>
<rect width="100%" height="100%" fill="${theme.background}"/><rect width="100%" height="100%" fill="url(#glow)"/>
${slideContent(deck, slide, `x="${content.x}" y="${content.y}" width="${content.width}" height="${content.height}"`)}
${text(deck.footer, content.x, height - 56, footer)}
${text(`${slides.indexOf(slide) + 1} / ${slides.length}`, width - content.x, height - 56, { ...footer, anchor: 'end' })}
</svg>`;
}
