/** Font families by use; the fonts are registered under exactly these names. */
export const fonts = {
  display: 'Unbounded_700Bold',
  displayMedium: 'Unbounded_600SemiBold',
  brand: 'Unbounded_700Bold',
  brandMedium: 'Unbounded_600SemiBold',
  body: 'GolosText_400Regular',
  bodyMedium: 'GolosText_500Medium',
  bodySemi: 'GolosText_600SemiBold',
  bodyBold: 'GolosText_700Bold',
} as const;
