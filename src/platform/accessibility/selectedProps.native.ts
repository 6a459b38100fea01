/*
 * Passes the state on as `aria-selected`; undefined leaves it unset.
 */
import type { SelectedProps } from './selectedProps.types';

export const selectedProps: SelectedProps = (selected) => ({ 'aria-selected': selected });
