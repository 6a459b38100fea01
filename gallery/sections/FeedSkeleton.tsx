/*
 * Draws each entry of WIDGET_SKELETONS at its listed height. The variant is the React key, so it
 * has to be unique there.
 */
import { WIDGET_SKELETONS, WidgetSkeleton } from '@/widgets/host/reveal/WidgetSkeleton';
import { State, States } from '../States';

export default function FeedSkeleton() {
  return (
    <States>
      {WIDGET_SKELETONS.map(({ height, variant }) => (
        <State key={variant} name={`${variant}, ${height} high`}>
          <WidgetSkeleton height={height} variant={variant} />
        </State>
      ))}
    </States>
  );
}
