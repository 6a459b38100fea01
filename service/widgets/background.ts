import { html, type Markup } from './markup.ts';

/** The attributes that ask the client for a named background, or for one of the same theme in an accent colour. */
export function backgroundAttributes(background: string, accent?: string): Markup {
  if (!accent) return html`data-pelmora-background="${background}"`;
  const dark = background.startsWith('aurora');
  const [base, end] = dark
    ? [mix(accent, 0, 0.4), mix(accent, 0, 0.68)]
    : ['#ffffff', mix(accent, 255, 0.92)];
  return html`data-pelmora-background="custom" data-pelmora-bg-theme="${dark ? 'dark' : 'light'}"
  data-pelmora-bg-base="${base}" data-pelmora-bg-end="${end}"`;
}

/** Moves each channel of a "#RRGGBB" colour a share of the way to `level`. */
function mix(color: string, level: number, share: number): string {
  return color.replace(/[\da-f]{2}/gi, (hex) => {
    const channel = Number.parseInt(hex, 16);
    return Math.round(channel + (level - channel) * share)
      .toString(16)
      .padStart(2, '0');
  });
}
