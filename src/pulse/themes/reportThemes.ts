/*
 * Turns a report's theme settings into the slides to show. A custom theme yields preview URLs from
 * the service, picked by the orientation of each preview; a preset yields bundled pictures. Both
 * come out as the same slide type, so the components needn't know which kind of theme they show.
 * The calls that create and read custom themes live here too and run for the current organisation.
 */
import type { ImageSourcePropType } from 'react-native';
import type { ReportOrientation } from '@/api/assistant/reportSchedules';
import { reportThemes as service, type ReportTheme } from '@/api/assistant/reportThemes';
import type { TextKey } from '@/i18n/dictionary';
import { apiEnabled } from '@/platform/network/service';
import { getCurrentOrgId } from '@/session/currentOrg';
import {
  DEFAULT_REPORT_THEME,
  REPORT_THEME_PRESETS,
  type ReportSettings,
  type ReportThemePreset,
} from '../schedules/automation';
import { serviceOrgId } from '../schedules/reportSchedules';
import { PRESET_SLIDES } from './presetSlides';

/** A shipped picture, or the URL of a custom theme's preview. */
export type ThemeSlide = { picture: ImageSourcePropType } | { url: string };

/**
 * The Record type makes a preset without a label a compile error.
 */
export const THEME_LABELS: Record<ReportThemePreset, TextKey> = {
  poster: 'schedule.themePoster',
  aurora: 'schedule.themeAurora',
  lime: 'schedule.themeLime',
  paper: 'schedule.themePaper',
  pastel: 'schedule.themePastel',
  terracotta: 'schedule.themeTerracotta',
  mono: 'schedule.themeMono',
};

/**
 * How many previews count as portrait when a theme doesn't list its orientations; the rest count
 * as landscape.
 */
const CUSTOM_THEME_STORY_PREVIEWS = 4;
/**
 * Used while the theme isn't loaded, and also when its count is missing or 0. It stands for 4
 * portrait and 2 landscape previews.
 */
const DEFAULT_PREVIEW_COUNT = 6;

export const customReportThemesEnabled = () => apiEnabled;

/**
 * Being async matters here: if serviceOrgId() throws, the caller gets a rejected promise, which
 * its rejection handler catches, not a synchronous exception.
 */
export const createReportTheme = async (body: { request: string; logo_base64: string | null }) =>
  service.create(serviceOrgId(), body);

/**
 * Async for the same reason; the theme hook attaches catch() directly to the result.
 */
export const getReportTheme = async (themeId: string) => service.get(serviceOrgId(), themeId);

/**
 * Null when the API is off or no organisation is current. customThemeSlides then leaves the slide
 * out, so a custom theme may yield an empty list.
 */
export function reportThemePreviewUrl(themeId: string, index: number): string | null {
  const orgId = getCurrentOrgId();
  return apiEnabled && orgId ? service.previewUrl(orgId, themeId, index) : null;
}

/** A theme that doesn't say otherwise has its portrait previews first. */
export function customThemePreviewIndexes(
  theme: Pick<ReportTheme, 'preview_count' | 'preview_orientations'> | null | undefined,
  orientation: ReportOrientation,
): number[] {
  // An empty list of orientations counts as none given. With a count of 6 this makes indexes 0 to
  // 3 portrait and 4 and 5 landscape; with a count of 3 there is no landscape preview at all.
  const orientations = theme?.preview_orientations?.length
    ? theme.preview_orientations
    : Array.from({ length: theme?.preview_count || DEFAULT_PREVIEW_COUNT }, (_, index) =>
        index < CUSTOM_THEME_STORY_PREVIEWS ? 'portrait' : 'landscape',
      );
  // Keeps each preview's position in the whole list, which is what the preview URL needs. For
  // landscape, portrait, landscape, asking for landscape gives 0 and 2, not 0 and 1.
  return orientations.flatMap((other, index) => (other === orientation ? index : []));
}

export function customThemeSlides(
  themeId: string,
  orientation: ReportOrientation,
  theme?: ReportTheme,
): ThemeSlide[] {
  // A theme with another id is ignored, so its preview list is never applied to this one. The
  // default layout is used until the right theme arrives.
  return customThemePreviewIndexes(theme?.id === themeId ? theme : null, orientation).flatMap(
    (index) => {
      const url = reportThemePreviewUrl(themeId, index);
      return url ? { url } : [];
    },
  );
}

/**
 * An unknown or null preset falls back to the default one, so the lookup below is made with a
 * known key.
 */
export function themePreviewSlides(
  preset: string | null,
  orientation: ReportOrientation,
): ThemeSlide[] {
  const known = REPORT_THEME_PRESETS.find((other) => other === preset) ?? DEFAULT_REPORT_THEME;
  return PRESET_SLIDES[orientation][known].map((picture) => ({ picture }));
}

/**
 * A themeId wins over the preset, which may still be set beside it.
 */
export function themeSlides(
  { themeId, themePreset }: ReportSettings,
  orientation: ReportOrientation,
  theme?: ReportTheme,
): ThemeSlide[] {
  return themeId
    ? customThemeSlides(themeId, orientation, theme)
    : themePreviewSlides(themePreset, orientation);
}
