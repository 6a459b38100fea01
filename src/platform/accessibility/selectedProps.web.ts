import type { ViewProps } from 'react-native';
import type { SelectedProps } from './selectedProps.types';

// Browsers ignore `aria-selected` on a button.
export const selectedProps: SelectedProps = (selected) =>
  ({ 'aria-pressed': selected }) as ViewProps;
