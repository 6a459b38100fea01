/*
 * Defines the icons as ready-made components: a path and a default look go to `lineIcon` or
 * `filledIcon`, and the component that comes back lets its caller override size and colour.
 * Coordinates and stroke widths are in view box units, 24 to a side unless a line icon names its
 * own `box`, so strokes grow and shrink with the icon. The factories run at import, so shared path
 * pieces and looks must stand above the icons built from them.
 */
import { GEAR_PATH } from '@/lib/pages/gearPath';
import { colors } from '../tokens/colors';
import { filledIcon, lineIcon, type IconProps } from './lineIcon';

/**
 * Read once at import: these are fixed defaults, and a different colour has to come in through the
 * `color` prop.
 */
const { brand, textSecondary, textTertiary } = colors;
const WHITE = '#FFFFFF';

// Symbols

export const CheckIcon = lineIcon('M5 12.6l4.5 4.5L19 7.4', {
  size: 20,
  color: brand,
  strokeWidth: 2.2,
});
/** White by default: pass a colour on a light background. */
export const CloseIcon = lineIcon('M6 6l12 12M18 6L6 18', {
  size: 18,
  color: WHITE,
  strokeWidth: 2,
});
/**
 * The stroke comes out at 2 × 20 / 24, about 1.7 px. `PlusGlyph` has a box equal to its size, so
 * its 2.3 is drawn as 2.3 px.
 */
export const PlusIcon = lineIcon('M12 5v14M5 12h14', { size: 20, color: brand, strokeWidth: 2 });
/** The bolder plus of filled buttons. */
export const PlusGlyph = lineIcon('M9 3.5v11M3.5 9h11', {
  size: 18,
  color: WHITE,
  strokeWidth: 2.3,
  box: 18,
});
/**
 * Three circles of radius 1.8, centred at x = 5.4, 12 and 18.6 on the middle line. Each is two
 * half-circle arcs, because a single arc can't end where it began.
 */
export const MoreIcon = filledIcon(
  'M5.4 10.2a1.8 1.8 0 1 1 0 3.6 1.8 1.8 0 0 1 0-3.6z' +
    'M12 10.2a1.8 1.8 0 1 1 0 3.6 1.8 1.8 0 0 1 0-3.6z' +
    'M18.6 10.2a1.8 1.8 0 1 1 0 3.6 1.8 1.8 0 0 1 0-3.6z',
  { size: 20, color: textSecondary },
);
/**
 * The mirror image of `ChevronRightIcon` around x = 12. Its default size is larger, so its stroke
 * is heavier too: about 1.7 px against 1.3.
 */
export const ChevronLeftIcon = lineIcon('M14.8 5.5L8.3 12l6.5 6.5', {
  size: 20,
  color: textSecondary,
  strokeWidth: 2,
});
export const ChevronRightIcon = lineIcon('M9.2 5.5l6.5 6.5-6.5 6.5', {
  size: 16,
  color: textTertiary,
  strokeWidth: 2,
});
/**
 * Drawn in a box of 14. The path would sit small in the top left corner if `box` were dropped.
 */
export const ChevronDownIcon = lineIcon('M3 5l4 4 4-4', {
  size: 14,
  color: textSecondary,
  strokeWidth: 1.8,
  box: 14,
});
/**
 * The last piece, `h.01`, is the dot of the exclamation mark: a line of almost no length whose
 * round caps make it as wide as the stroke.
 */
export const WarnIcon = lineIcon(
  'M10.2 4.8L3.1 17.2a2.1 2.1 0 0 0 1.8 3.1h14.2a2.1 2.1 0 0 0 1.8-3.1L13.8 4.8a2.1 2.1 0 0 0-3.6 0z' +
    'M12 9.4v4.3M12 16.9h.01',
  { size: 20, color: colors.warn, strokeWidth: 1.9 },
);

// Actions

export const SendIcon = ({ testID = 'send-icon', ...props }: IconProps & { testID?: string }) => (
  <SendArrow {...props} testID={testID} />
);
/**
 * Declared below `SendIcon`, which works because `SendIcon` reads it when it renders and not at
 * import.
 */
const SendArrow = lineIcon('M12 19V5M5.8 11.2L12 5l6.2 6.2', {
  size: 22,
  color: WHITE,
  strokeWidth: 2.25,
});
export const SearchIcon = lineIcon(
  'M11 4.4a6.6 6.6 0 1 1 0 13.2 6.6 6.6 0 0 1 0-13.2zM15.9 15.9L20 20',
  {
    size: 17,
    color: textTertiary,
    strokeWidth: 1.8,
  },
);
export const EditIcon = lineIcon(
  'M4.4 19.6l.9-4.1L15.8 5a2.25 2.25 0 0 1 3.2 3.2L8.5 18.7zM13.6 7.2l3.2 3.2',
  { size: 20, color: textSecondary, strokeWidth: 1.8 },
);
export const TrashIcon = lineIcon(
  'M4.5 6.7h15M9 6.7V5.3a1.8 1.8 0 0 1 1.8-1.8h2.4A1.8 1.8 0 0 1 15 5.3v1.4' +
    'M6.3 6.7l.8 11.5a2.3 2.3 0 0 0 2.3 2.1h5.2a2.3 2.3 0 0 0 2.3-2.1l.8-11.5M10.2 11v5M13.8 11v5',
  { size: 20, color: colors.bad, strokeWidth: 1.8 },
);
export const ShareIcon = lineIcon(
  'M12 14.8V3.8M7.9 7.9L12 3.8l4.1 4.1M4.8 12.6v5a2.6 2.6 0 0 0 2.6 2.6h9.2a2.6 2.6 0 0 0 2.6-2.6v-5',
  { size: 20, color: brand, strokeWidth: 1.9 },
);
/**
 * The second half is the first one turned by 180 degrees around (12, 12): 12.28, 16.81 becomes
 * 11.72, 7.19. Change both together.
 */
export const LinkIcon = lineIcon(
  'M12.28 16.81L10.02 19.07A3.6 3.6 0 0 1 4.93 13.98L7.9 11.01A3.6 3.6 0 0 1 12.99 11.01M11.72 7.19L13.98 4.93A3.6 3.6 0 0 1 19.07 10.02L16.1 12.99A3.6 3.6 0 0 1 11.01 12.99',
  { size: 20, color: brand, strokeWidth: 1.9 },
);
/**
 * Two arrows, the second being the first turned by half a circle around the centre, as in
 * `LinkIcon`.
 */
export const RefreshIcon = lineIcon(
  'M4.6 10.5a7.6 7.6 0 0 1 13.6-3L20 9.4M20 4.9v4.5h-4.5M19.4 13.5a7.6 7.6 0 0 1-13.6 3L4 14.6M4 19.1v-4.5h4.5',
  { size: 20, color: brand, strokeWidth: 1.8 },
);
/**
 * The outline comes first, then the keys as `h.01` dots with a longer line for the space bar, and
 * below them a chevron that points down.
 */
export const KeyboardHideIcon = lineIcon(
  'M5.4 3.8h13.2A2.4 2.4 0 0 1 21 6.2v6.2a2.4 2.4 0 0 1-2.4 2.4H5.4A2.4 2.4 0 0 1 3 12.4V6.2a2.4 2.4 0 0 1 2.4-2.4z' +
    'M6.9 7.7h.01M10.3 7.7h.01M13.7 7.7h.01M17.1 7.7h.01M6.9 11.1h.01M10.2 11.1h3.6M17.1 11.1h.01M9.4 18.2l2.6 2.6 2.6-2.6',
  { size: 22, color: textSecondary, strokeWidth: 1.6 },
);
/**
 * Ends with `z`, so whatever is appended has to start with a move of its own.
 */
const SPEAKER = 'M11.2 5L7 8.6H4.8A1.8 1.8 0 0 0 3 10.4v3.2a1.8 1.8 0 0 0 1.8 1.8H7l4.2 3.6z';
/**
 * Shared by both states, so that switching the sound changes neither size nor weight.
 */
const SOUND = { size: 22, color: textSecondary, strokeWidth: 1.8 };
const SoundOn = lineIcon(`${SPEAKER}M14.8 9.2a4 4 0 0 1 0 5.6M17.6 6.4a8 8 0 0 1 0 11.2`, SOUND);
const SoundOff = lineIcon(`${SPEAKER}M15.6 9.6l4.8 4.8M20.4 9.6l-4.8 4.8`, SOUND);
/**
 * `off` is taken out here and the other props go on to the icon chosen. The two states are
 * different components, so a change mounts a new one.
 */
export const SoundIcon = ({ off = false, ...props }: IconProps & { off?: boolean }) =>
  off ? <SoundOff {...props} /> : <SoundOn {...props} />;

// Objects

export const BellIcon = lineIcon(
  'M12 3.6a5.9 5.9 0 0 0-5.9 5.9c0 3.5-1 5.1-1.9 6.2-.6.7-.1 1.7.8 1.7h14c.9 0 1.4-1 .8-1.7-.9-1.1-1.9-2.7-1.9-6.2A5.9 5.9 0 0 0 12 3.6z' +
    'M9.9 20.2a3.4 3.4 0 0 0 4.2 0',
  { size: 20, color: textSecondary, strokeWidth: 1.7 },
);
export const GlobeIcon = lineIcon(
  'M12 3.5a8.5 8.5 0 1 1 0 17 8.5 8.5 0 0 1 0-17zM3.5 12h17' +
    'M12 3.5c2.4 2.2 3.6 5 3.6 8.5s-1.2 6.3-3.6 8.5c-2.4-2.2-3.6-5-3.6-8.5s1.2-6.3 3.6-8.5z',
  { size: 19, color: brand, strokeWidth: 1.7 },
);
export const ClockIcon = lineIcon(
  'M12 3.5a8.5 8.5 0 1 1 0 17 8.5 8.5 0 0 1 0-17zM12 7.3V12l3.2 1.9',
  {
    size: 20,
    color: textSecondary,
    strokeWidth: 1.7,
  },
);
/**
 * The shackle starts and ends at y = 10.4, the top edge of the body, so moving one means moving
 * the other.
 */
export const LockIcon = lineIcon(
  'M7.4 10.4h9.2a2.4 2.4 0 0 1 2.4 2.4v5a2.4 2.4 0 0 1-2.4 2.4H7.4A2.4 2.4 0 0 1 5 17.8v-5a2.4 2.4 0 0 1 2.4-2.4z' +
    'M8 10.4V7.8a4 4 0 0 1 8 0v2.6',
  { size: 16, color: textTertiary, strokeWidth: 1.7 },
);
export const CameraIcon = lineIcon(
  'M3.5 9.8a2.3 2.3 0 0 1 2.3-2.3h1.3c.5 0 1-.3 1.3-.7l.9-1.4c.3-.5.8-.7 1.3-.7h2.8c.5 0 1 .2 1.3.7l.9 1.4c.3.4.8.7 1.3.7h1.3a2.3 2.3 0 0 1 2.3 2.3v7a2.3 2.3 0 0 1-2.3 2.3H5.8a2.3 2.3 0 0 1-2.3-2.3z' +
    'M12 9.8a3.4 3.4 0 1 1 0 6.8 3.4 3.4 0 0 1 0-6.8z',
  { size: 18, color: brand, strokeWidth: 1.8 },
);
export const DocumentIcon = lineIcon(
  'M13.4 3.5H7.9a2.4 2.4 0 0 0-2.4 2.4v12.2a2.4 2.4 0 0 0 2.4 2.4h8.2a2.4 2.4 0 0 0 2.4-2.4V8.6z' +
    'M13.4 3.5v3.4c0 1 .7 1.7 1.7 1.7h3.4M9 12.7h6M9 16.2h3.8',
  { size: 20, color: textSecondary, strokeWidth: 1.8 },
);
/**
 * Holds relative commands only, so it draws from wherever the path stands. It starts after the top
 * left corner, and each side measures 1.8 + 3 + 1.8 = 6.6 units.
 */
const SQUARE =
  'h3a1.8 1.8 0 0 1 1.8 1.8v3a1.8 1.8 0 0 1-1.8 1.8h-3a1.8 1.8 0 0 1-1.8-1.8v-3a1.8 1.8 0 0 1 1.8-1.8z';
/**
 * Each move leads to the start of a top edge, 1.8 to the right of the square's left side. The
 * squares span 3.9 to 10.5 and 13.5 to 20.1 both ways, which leaves a gap of 3.
 */
export const TemplatesIcon = lineIcon(
  ['M5.7 3.9', 'M15.3 3.9', 'M5.7 13.5', 'M15.3 13.5'].map((corner) => corner + SQUARE).join(''),
  { size: 20, color: brand, strokeWidth: 1.7 },
);
export const CloudIcon = lineIcon(
  'M7.2 18.6a4.3 4.3 0 0 1-.7-8.5 5.7 5.7 0 0 1 11-1.2 4.9 4.9 0 0 1-.5 9.7z',
  { size: 20, color: WHITE, strokeWidth: 2.2 },
);
export const MapPinIcon = lineIcon(
  'M12 21c4.5-4.4 6.8-7.7 6.8-11.1a6.8 6.8 0 0 0-13.6 0C5.2 13.3 7.5 16.6 12 21zM12 7.5a2.4 2.4 0 1 1 0 4.8 2.4 2.4 0 0 1 0-4.8z',
  { size: 20, color: textSecondary, strokeWidth: 1.9 },
);
/**
 * Drawn upright and tilted clockwise by `rotation`, so edit the path as if the pin stood straight.
 */
export const PinIcon = filledIcon(
  'M8 3.2h8a.9.9 0 0 1 .9.9c0 1-.7 1.9-1.7 2.1l.4 4.6c1.7.8 2.7 2 2.9 3.6.1.6-.4 1.1-1 1.1h-4.6v5.3a.9.9 0 0 1-1.8 0v-5.3H6.5c-.6 0-1.1-.5-1-1.1.2-1.6 1.2-2.8 2.9-3.6l.4-4.6c-1-.2-1.7-1.1-1.7-2.1a.9.9 0 0 1 .9-.9z',
  { size: 16, color: textTertiary, rotation: 45 },
);
/**
 * One look for both eyes, so that a toggle between them does not jump.
 */
const EYE = { size: 20, color: textTertiary, strokeWidth: 1.9 };
export const EyeIcon = lineIcon(
  'M2.8 12C4.9 8 8.1 6 12 6s7.1 2 9.2 6c-2.1 4-5.3 6-9.2 6s-7.1-2-9.2-6zM12 9.1a2.9 2.9 0 1 1 0 5.8 2.9 2.9 0 0 1 0-5.8z',
  EYE,
);
/**
 * The outline is left open where the diagonal from (4, 4) to (20, 20) crosses it.
 */
export const EyeOffIcon = lineIcon(
  'M10.2 6.2Q11 6 12 6c3.9 0 7.1 2 9.2 6a13 13 0 0 1-2.3 3.2M6.5 7.8A12.6 12.6 0 0 0 2.8 12c2.1 4 5.3 6 9.2 6 1.6 0 3.1-.3 4.4-1M9.9 9.9a2.9 2.9 0 0 0 4.2 4.2M4 4l16 16',
  EYE,
);
export const GearIcon = lineIcon(GEAR_PATH, {
  size: 20,
  color: brand,
  strokeWidth: 1.8,
});

// Brand

/** The mark of everything that the AI does. */
export const SparklesIcon = filledIcon(
  'M10.8 6.8c.6 3.6 2.2 5.2 5.8 5.8.9.2.9 1.4 0 1.6-3.6.6-5.2 2.2-5.8 5.8-.2.9-1.4.9-1.6 0-.6-3.6-2.2-5.2-5.8-5.8-.9-.2-.9-1.4 0-1.6 3.6-.6 5.2-2.2 5.8-5.8.2-.9 1.4-.9 1.6 0z' +
    'M19 3c.25 1.2.8 1.75 2 2 .5.1.5.9 0 1-1.2.25-1.75.8-2 2-.1.5-.9.5-1 0-.25-1.2-.8-1.75-2-2-.5-.1-.5-.9 0-1 1.2-.25 1.75-.8 2-2 .1-.5.9-.5 1 0z',
  { size: 16, color: brand },
);
export const PulseIcon = lineIcon('M2.8 12.2h4l2.8-7.4 4.8 14.4 2.8-7h4', {
  size: 20,
  color: textSecondary,
  strokeWidth: 1.9,
});
export const ChatBubbleIcon = lineIcon(
  'M12 4c5 0 8.8 3.3 8.8 7.6S17 19.2 12 19.2c-1.1 0-2.1-.15-3-.4-1.3.9-2.9 1.4-4.8 1.4.9-1 1.4-2.2 1.4-3.5-1.5-1.3-2.4-3.1-2.4-5.1C3.2 7.3 7 4 12 4z',
  { size: 20, color: textSecondary, strokeWidth: 1.8 },
);
export const PeopleIcon = lineIcon(
  'M9.2 4.6a3.4 3.4 0 1 1 0 6.8 3.4 3.4 0 0 1 0-6.8zM2.9 19.4c.3-3.4 2.7-5.2 6.3-5.2s6 1.8 6.3 5.2M15.6 4.9a3.4 3.4 0 0 1 0 6.2M17.9 14.6c2 .7 3 2.4 3.2 4.8',
  { size: 20, color: textSecondary, strokeWidth: 1.8 },
);
/**
 * A box of 20 drawn at 18 px makes the stroke 1.7 × 18 / 20, about 1.5 px.
 */
export const PipetteGlyph = lineIcon(
  'M9.6 5.4l5 5M11.2 7l3-3a1.7 1.7 0 0 1 2.4 2.4l-3 3M10.6 6.6l-6.2 6.2-.5 2.3-1 1.6.4.4 1.6-1 2.3-.5 6.2-6.2',
  { size: 18, color: '#FFFFFF', strokeWidth: 1.7, box: 20 },
);
