import type { ViewProps } from 'react-native';

/** Tells screen readers whether a button is the chosen one. A tab takes `aria-selected` instead. */
export type SelectedProps = (selected: boolean | undefined) => ViewProps;
