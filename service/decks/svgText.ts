export const DECK_FONT = 'Golos Text';

export type Box = { x: number; y: number; width: number; height: number };

type TextStyle = {
  size: number;
  fill: string;
  bold?: boolean;
  anchor?: 'start' | 'middle' | 'end';
};

/** Safe in HTML and in SVG, whose parser refuses control characters. */
export const escapeXml = (text: string) =>
  text.replace(/\p{Cc}/gu, ' ').replace(/[&<>"]/g, (mark) => `&#${mark.charCodeAt(0)};`);

export function text(content: string, x: number, y: number, style: TextStyle): string {
  const { size, fill, bold, anchor = 'start' } = style;
  return `<text x="${x}" y="${y}" font-size="${size}" font-weight="${bold ? 600 : 400}" fill="${fill}" text-anchor="${anchor}">${escapeXml(content)}</text>`;
}

/** Text wrapped into a box by an average letter's width, as SVG has no wrapping. What doesn't fit is cut. */
export function paragraph(content: string, box: Box, style: TextStyle): string {
  const perLine = box.width / (style.size * (style.bold ? 0.59 : 0.55));
  const lineHeight = style.size * (style.bold ? 1.16 : 1.36);
  const lines: string[] = [];
  for (const word of content.split(/[ \n]+/).filter(Boolean)) {
    const joined = `${lines.at(-1)} ${word}`;
    if (lines.length > 0 && joined.length <= perLine) lines[lines.length - 1] = joined;
    else lines.push(word);
  }
  const shown = lines.slice(0, Math.max(1, Math.floor(box.height / lineHeight)));
  if (shown.length < lines.length) shown[shown.length - 1] += '…';
  return shown
    .map((line, index) => text(line, box.x, box.y + style.size + index * lineHeight, style))
    .join('');
}

/** A part of a slide that enters by itself in a story; `order` delays it. Pictures ignore both. */
export const entering = (motion: 'rise' | 'grow' | 'stretch', order: number, svg: string) =>
  `<g class="${motion}" style="animation-delay:${order * 70}ms">${svg}</g>`;
