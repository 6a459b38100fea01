import { ScrollView, type ScrollViewProps } from 'react-native';
import { ScrollTopContext, useScrollTop } from './scrollTop';

/** A scroll view that mounts its `LazyRows` as it comes near them. */
export function LazyRowsScroll(props: Omit<ScrollViewProps, 'onScroll'>) {
  const { scrollTop, followScroll } = useScrollTop();
  return (
    <ScrollTopContext value={scrollTop}>
      <ScrollView scrollEventThrottle={32} {...props} onScroll={followScroll} />
    </ScrollTopContext>
  );
}
