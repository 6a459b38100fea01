/** The CSS variables of everything drawn on a dark or a light widget background. */
export const WIDGET_THEME_TOKENS = {
  dark: {
    '--widget-foreground': '#F4F6FF',
    '--widget-muted': '#CCD5EA',
    '--widget-surface': 'rgba(255,255,255,.07)',
    '--widget-surface-solid': '#202840',
    '--widget-surface-line': 'rgba(255,255,255,.16)',
    '--widget-outline': 'rgba(218,228,255,.14)',
  },
  light: {
    '--widget-foreground': '#202949',
    '--widget-muted': '#54617B',
    '--widget-surface': 'rgba(255,255,255,.70)',
    '--widget-surface-solid': '#FFFFFF',
    '--widget-surface-line': 'rgba(75,95,130,.16)',
    '--widget-outline': 'rgba(32,41,73,.10)',
  },
} as const;
