import type { ScreenProps } from '@/lib/routes';
import TrainingDemoFlow from './TrainingDemoFlow';

/** The tour, replayed from the help screen. */
export default function TrainingDemoScreen({ navigation }: ScreenProps<'training-demo'>) {
  return <TrainingDemoFlow source="profile" onDone={navigation.goBack} />;
}
