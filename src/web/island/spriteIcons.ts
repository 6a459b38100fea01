/**
 * The layout of an icon sprite: 36 names fill six rows of SPRITE_COLUMNS. Read row by row, index
 * 8, wastebasket, is column 2 of row 1, counting from 0.
 */
export const SPRITE_COLUMNS = 6;
export const SPRITE_CELL = 128;

/** The cells of sprite.webp, which scripts/icons/islandSprite.ts makes. */
export const SPRITE_ICONS = `sunrise spiral_calendar trophy star police_car_light balance_scale
  shopping_cart bullseye wastebasket receipt speech_balloon clipboard
  package bell hot_beverage bar_chart film_projector studio_microphone
  printer page_facing_up chart_increasing snake laptop magnifying_glass_tilted_left
  memo eyes brain light_bulb check_mark_button envelope
  alarm_clock zzz telescope musical_notes abacus sparkles`.split(/\s+/);
