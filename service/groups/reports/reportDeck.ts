import type { NotificationAttachment } from '../../../src/api/assistant/reports.ts';
import type { Deck, DeckTheme, Slide } from '../../decks/deck.ts';
import { deckFooter, salesSlides, type SalesSlideId } from '../../decks/salesSlides.ts';
import type { Figures } from '../../figures/figures.ts';
import {
  inEveryLanguage,
  say,
  type Language,
  type Localized,
  type Phrase,
} from '../../language.ts';

export type ReportSlide = { id: string; content: Localized<Slide> };

/** The deck of a delivered report, with every revision that the editor has made of it. */
export type ReportDeck = {
  id: string;
  title: Phrase;
  footer: Phrase;
  orientation: Deck['orientation'];
  theme: DeckTheme;
  scheduleId: string | null;
  /** The slides of revision 1, 2, … */
  revisions: ReportSlide[][];
  /** What the editor can add. */
  spareSlides: ReportSlide[];
};

type SalesReport = Pick<ReportDeck, 'id' | 'title' | 'orientation' | 'theme'> & {
  orgName: string;
  scheduleId?: string;
  figures: (language: Language) => Figures;
};

export function salesReportDeck({
  figures,
  orgName,
  scheduleId,
  ...look
}: SalesReport): ReportDeck {
  const read = inEveryLanguage(figures);
  const written = inEveryLanguage((language) => salesSlides(read[language]));
  const slides = (...ids: SalesSlideId[]) =>
    ids.map((id) => ({ id, content: inEveryLanguage((language) => written[language][id]) }));
  return {
    ...look,
    footer: inEveryLanguage((language) => deckFooter(orgName, read[language])),
    scheduleId: scheduleId ?? null,
    revisions: [slides('summary', 'time', 'venues', 'goods', 'actions')],
    spareSlides: slides('guests', 'channels'),
  };
}

export const currentSlides = ({ revisions }: ReportDeck) => revisions.at(-1) ?? [];

/** The text of the notification that delivers a deck: the findings of its first revision. */
export function deckTexts({ title, revisions: [slides = []] }: ReportDeck) {
  return inEveryLanguage((language) => ({
    title: say(title, language),
    body: slides
      .map(({ content }) => say(content, language))
      .map(({ headline, note }) => `**${headline}.** ${note}`)
      .join('\n\n'),
  }));
}

/** One revision in one language, ready to be drawn. */
export function deckOf(report: ReportDeck, slides: ReportSlide[], language: Language): Deck {
  return {
    title: say(report.title, language),
    footer: say(report.footer, language),
    orientation: report.orientation,
    theme: report.theme,
    slides: slides.map(({ content }) => say(content, language)),
  };
}

/** What a page of the PDF weighs on average; the feed must not wait for the file to be drawn. */
const PAGE_BYTES = 80_000;

export function deckAttachmentOf(
  report: ReportDeck,
  place: { orgId: string; notificationId: string },
  language: Language,
): NotificationAttachment {
  // Downloads don't name the client's language, so it is part of their path.
  const base = `/orgs/${place.orgId}/notifications/${place.notificationId}/artifacts/${report.id}/files/${language}`;
  const revision = report.revisions.length;
  const slides = currentSlides(report);
  return {
    id: report.id,
    kind: 'presentation_pdf',
    filename: `${say(report.title, language)}.pdf`,
    mime: 'application/pdf',
    size_bytes: slides.length * PAGE_BYTES,
    page_count: slides.length,
    orientation: report.orientation,
    revision,
    download_url: `${base}?v=${revision}&c=lang${language}`,
    story_url: report.orientation === 'portrait' ? `${base}/story?v=${revision}` : null,
    slide_urls: slides.map((_, index) => `${base}/slides/${index + 1}?v=${revision}`),
    schedule_id: report.scheduleId,
  };
}
