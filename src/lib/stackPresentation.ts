/** Every pushed screen is a transparent modal, whatever it prefers: the screen below has to stay mounted and drawn. */
export function stackPresentation(_preferred?: 'card' | 'modal' | 'fullScreenModal') {
  return 'transparentModal' as const;
}
