/*
 * Passes every prop unchanged to React Native's own `ScrollView`.
 */
import { ScrollView } from 'react-native';
import type { FullScrollViewComponent } from './scrollView.types';

export const FullScrollView: FullScrollViewComponent = (props) => <ScrollView {...props} />;
