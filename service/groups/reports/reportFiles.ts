/*
 * Draws a delivered report on request as a PDF, an HTML story page or a PNG of one slide. All
 * three routes resolve the deck, its revision and its language in the same way and differ only in
 * the renderer.
 */
import { deckPdf, slidePng } from '../../decks/deckFiles.ts';
import { storyPage } from '../../decks/storyPage.ts';
import { notFound } from '../../http/failure.ts';
import { FileReply, route, type Call } from '../../http/routes.ts';
import { requestLanguage } from '../../language.ts';
import type { Group } from '../../service.ts';
import { deckOf } from './reportDeck.ts';
import { ARTIFACT, requestedReport } from './requestedReport.ts';

const FILES = `${ARTIFACT}/files/:language`;

/** A delivered report as a PDF, a story page and slide pictures, at any of its revisions. */
export const reportFiles: Group = (service) => {
  // Without v the latest revision is used. Revisions count from 1, so v=2 reads index 1, while 0,
  // a number past the end or a non-number finds nothing and gives a 404.
  function requestedDeck(call: Call) {
    const report = requestedReport(service, call);
    const slides = report.revisions[Number(call.query.get('v') ?? report.revisions.length) - 1];
    if (!slides) throw notFound('REVISION_NOT_FOUND');
    return deckOf(report, slides, requestLanguage(call.param('language')));
  }

  return [
    route(
      `GET ${FILES}`,
      async (call) => new FileReply(await deckPdf(requestedDeck(call)), 'application/pdf'),
    ),

    route(
      `GET ${FILES}/story`,
      (call) =>
        new FileReply(Buffer.from(storyPage(requestedDeck(call))), 'text/html; charset=utf-8'),
    ),

    route(`GET ${FILES}/slides/:number`, async (call) => {
      const deck = requestedDeck(call);
      // Slide numbers in the path start at 1, as in the slide links of the attachment.
      const slide = deck.slides[Number(call.param('number')) - 1];
      if (!slide) throw notFound('SLIDE_NOT_FOUND');
      return new FileReply(await slidePng(deck, slide), 'image/png');
    }),
  ];
};
