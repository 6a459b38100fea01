export type WidgetTheme = 'dark' | 'light';

export type WidgetBackground = {
  id: string;
  theme: WidgetTheme;
  /** The first and the last colour of the gradient, as "#RRGGBB". */
  base: string;
  end: string;
};

/** The backgrounds that a widget may ask for by name. */
export const WIDGET_BACKGROUNDS: readonly (WidgetBackground & { name: string })[] = [
  { id: 'aurora-01', name: 'Синий свет', theme: 'dark', base: '#1F2D8C', end: '#101A4D' },
  { id: 'aurora-02', name: 'Индиго', theme: 'dark', base: '#2B2299', end: '#130F58' },
  { id: 'aurora-03', name: 'Сапфир', theme: 'dark', base: '#0E3AA0', end: '#0A1F5E' },
  { id: 'aurora-04', name: 'Кобальт', theme: 'dark', base: '#182A96', end: '#0E1860' },
  { id: 'aurora-05', name: 'Полночь', theme: 'dark', base: '#121A5A', end: '#090E33' },
  { id: 'aurora-06', name: 'Ледяной синий', theme: 'dark', base: '#1B3A8A', end: '#0F2559' },
  { id: 'porcelain-01', name: 'Голубой фарфор', theme: 'light', base: '#FFFFFF', end: '#F6F9FF' },
  {
    id: 'porcelain-02',
    name: 'Лавандовый фарфор',
    theme: 'light',
    base: '#FFFFFF',
    end: '#FAF7FF',
  },
  { id: 'porcelain-03', name: 'Зелёный фарфор', theme: 'light', base: '#FFFFFF', end: '#F5FAF7' },
  { id: 'porcelain-04', name: 'Розовый фарфор', theme: 'light', base: '#FFFFFF', end: '#FEF6F8' },
  { id: 'porcelain-05', name: 'Тёплый фарфор', theme: 'light', base: '#FFFFFF', end: '#FEFAF2' },
  {
    id: 'porcelain-06',
    name: 'Серебряный фарфор',
    theme: 'light',
    base: '#FFFFFF',
    end: '#F6F8FB',
  },
];

/** The id of a card that brings its own two colours. */
export const CUSTOM_BACKGROUND_ID = 'custom';

/** The direction of each theme's gradients, in degrees as in CSS. */
export const WIDGET_BACKGROUND_GEOMETRY: Record<WidgetTheme, number> = { dark: 150, light: 145 };

/** Theme names, including the legacy ones. */
export const THEME_WORDS: ReadonlyMap<string, WidgetTheme> = new Map([
  ['dark', 'dark'],
  ['aurora', 'dark'],
  ['light', 'light'],
  ['porcelain', 'light'],
  ['farfor', 'light'],
]);

export function normalizeTheme(word: string | undefined): WidgetTheme | undefined {
  return word === undefined ? undefined : THEME_WORDS.get(word);
}

export function widgetBackgroundGradient({ theme, base, end }: Omit<WidgetBackground, 'id'>) {
  return `linear-gradient(${WIDGET_BACKGROUND_GEOMETRY[theme]}deg,${base},${end})`;
}
