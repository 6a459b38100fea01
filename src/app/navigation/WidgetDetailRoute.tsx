/*
 * Hands the active dashboard editor to the widget's detail screen, and mounts the zoom enabler
 * beside it with the identifier of the source that the params name.
 */
import { activeDashEditor } from '@/editor/inline/activeDashEditor';
import type { ScreenProps } from '@/lib/routes';
import { PelmoraWidgetZoomEnabler } from '@/platform/system/nativeWidgets';
import { WidgetDetailScreen } from '@/widgets/detail/WidgetDetailScreen';

export default function WidgetDetailRoute(props: ScreenProps<'widget-detail'>) {
  const editor = activeDashEditor.useValue();
  return (
    <>
      <PelmoraWidgetZoomEnabler identifier={props.params.sourceIdentifier} />
      <WidgetDetailScreen {...props} editor={editor} />
    </>
  );
}
