import type { StoryViewerOptions } from '@/lib/pages/storyViewerOptions';
import { STORY_ARTWORK_URI, STORY_INSTALLER_TEMPLATE } from '@/web/bundled/storyViewer';

/** The scripts that the player injects. Each does nothing in a page without a viewer. */

export function storyViewerScript(options: StoryViewerOptions): string {
  return STORY_INSTALLER_TEMPLATE.replaceAll('__STORY_OPTIONS__', JSON.stringify(options));
}

export const showSlideScript = (index: number) => `window.PelmoraStoryViewer?.showSlide(${index});`;

export const setPausedScript = (paused: boolean) =>
  `window.PelmoraStoryViewer?.setPaused(${paused});`;

export const replayScript = (index: number) =>
  `((viewer) => (viewer?.replay ? viewer.replay(${index}) : viewer?.showSlide(${index})))(window.PelmoraStoryViewer);`;

/** Names the report in the system's media controls while its sound plays. */
export function storyNowPlayingScript(title: string): string {
  const artwork = [{ src: STORY_ARTWORK_URI, sizes: '254x256', type: 'image/png' }];
  return `try { navigator.mediaSession.metadata = new MediaMetadata(${JSON.stringify({ title, artwork })}); } catch {}`;
}
