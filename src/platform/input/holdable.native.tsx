/*
 * On native a plain Pressable will do, as it reports long presses itself.
 */
import { Pressable } from 'react-native';
import type { HoldableComponent } from './holdable.types';

export const Holdable: HoldableComponent = (props) => <Pressable {...props} />;
