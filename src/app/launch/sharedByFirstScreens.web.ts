/**
 * Small modules that the signed-in app shares with the tour, the sign-in or the set-up. The bundler gives each
 * combination of importers a chunk of its own, and a request costs the start more than their code does: imported
 * here, they are part of the main bundle.
 */
import '@/i18n/dates';
import '@/i18n/useLocalized';
import '@/lib/async/stableCallback';
import '@/platform/accessibility/announce';
import '@/platform/accessibility/focusArea';
import '@/platform/accessibility/selectedProps';
import '@/platform/display/modalWindow';
import '@/platform/input/pullStart';
import '@/ui/controls/TapTarget';
import '@/ui/icons/IconTile';
import '@/ui/icons/PelmoraLogoMark';
import '@/ui/navigation/screenFocus';
import '@/ui/navigation/useBackKey';
import '@/ui/placeholders/emptyImages';
import '@/ui/placeholders/EmptyState';
import '@/ui/placeholders/Skeleton';
import '@/ui/screen/layoutOffsets';
import '@/ui/timing/foregroundPoll';
import '@/ui/timing/idleQueue';
import '@/ui/timing/timers';
import '@/ui/tokens/motion';
