import { AppText, type AppTextProps } from '@/ui/text/AppText';

/** Text in a scene. Scenes are drawn to fixed measures, which the system's font size would break. */
export function SceneText(props: AppTextProps) {
  return <AppText allowFontScaling={false} {...props} />;
}
