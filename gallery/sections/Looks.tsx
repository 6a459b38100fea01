/*
 * Draws dashboard tiles, agent avatars, glyphs and schedule avatars from fixed names and from the
 * tables that the looks modules export. An added glyph, palette colour or schedule icon therefore
 * appears by itself. Some rows pick from COLORS and GLYPHS by position, so reordering those tables
 * changes which pairs are shown.
 */
import { AgentAvatar } from '@/looks/avatars/AgentAvatar';
import { AgentGlyph } from '@/looks/avatars/AgentGlyph';
import { GLYPH_PATHS, isAgentGlyphName } from '@/looks/avatars/glyphPaths';
import { SCHEDULE_AVATAR_ICONS, ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { SCHEDULE_AVATAR_COLORS } from '@/looks/color/palette';
import { DashboardTile } from '@/looks/DashboardTile';
import { tileLook } from '@/looks/look';
import { colors } from '@/ui/tokens/colors';
import { State, States } from '../States';

/**
 * Covers single words, two words, an ampersand, Latin letters and a leading emoji, all of which
 * tileLook has to turn into a look.
 */
const NAMES = ['Выручка', 'Кухня', 'Доставка', 'Отзывы', 'Отчёт P&L', 'North Wing', '🔥Хиты'];
/**
 * Each colour is also a React key, so the one appended here must not be in the palette already.
 */
const COLORS = [...SCHEDULE_AVATAR_COLORS, '#F2A6C8'];
/**
 * Object.keys yields plain strings; the guard narrows them to the names that AgentGlyph accepts.
 */
const GLYPHS = Object.keys(GLYPH_PATHS).filter(isAgentGlyphName);

/**
 * In the colour row, even positions get two letters and odd ones a single letter, so index 0 shows
 * 'АҚ' and index 1 'Ж'. The five agent states take glyphs 6 to 10 and colours 0 to 4, which needs
 * at least 11 glyphs in the table.
 */
export default function LooksSection() {
  return (
    <States>
      <State name="default looks of names" row>
        {NAMES.map((name) => (
          <DashboardTile key={name} look={tileLook({ name })} size={64} radius={19} inner={46} />
        ))}
      </State>
      <State name="letters on each colour" row>
        {COLORS.map((color, index) => (
          <DashboardTile
            key={color}
            look={{ icon: 0, letters: index % 2 ? 'Ж' : 'АҚ', color }}
            size={32}
            radius={10}
            inner={24}
          />
        ))}
      </State>
      <State name="agents: plain, new, running, failed, paused, placeholder, large" row>
        {([null, 'new', 'run', 'err', 'off'] as const).map((state, index) => (
          <AgentAvatar key={state} icon={GLYPHS[index + 6]} color={COLORS[index]} state={state} />
        ))}
        <AgentAvatar icon="bolt" dashed />
        <AgentAvatar icon="3d:pizza" color="#F2A6C8" size={104} />
      </State>
      <State name="glyphs" row>
        {GLYPHS.map((name) => (
          <AgentGlyph key={name} name={name} color={colors.text} size={28} />
        ))}
      </State>
      <State name="schedules" row>
        {SCHEDULE_AVATAR_ICONS.map((icon, index) => (
          <ScheduleAvatar key={icon} avatar={{ icon, color: COLORS[index] }} />
        ))}
        <ScheduleAvatar avatar={{ text: 'ПН', color: 'teal' }} />
      </State>
    </States>
  );
}
