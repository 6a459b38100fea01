import type { ComponentType } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { WidgetCommentPort } from '../host/page/commentPort';

export type DetailEditorLayerProps = {
  widgetId: string;
  title: string;
  /** The vertical offset of the widget's page; the layer moves it to keep a pin above the keyboard. */
  shift: SharedValue<number>;
};

/** The inline editor's part of a widget's detail. `app` passes it in while an editor is on offer. */
export type DetailEditor = {
  /** Must return the same port for the same widget. */
  port: (widgetId: string) => WidgetCommentPort;
  /** Mounted over the page, in place of the detail's own edit button. */
  Layer: ComponentType<DetailEditorLayerProps>;
};
