/*
 * Takes questions about a message's deck and answers them in the same dialog. The first question
 * of a review adds an assistant message under the id from the path, and later ones add items to
 * the review behind it. Each new item starts a job that moves it from waiting to running to ready.
 * The answer is worked out when the question arrives but written to the item when the job
 * finishes, which is also when an edit is proposed to the assignment.
 */
import type { DeckReviewRecord, ReviewItem } from '../../../../src/api/agent/deck.ts';
import { Failure, notFound } from '../../../http/failure.ts';
import { route, type Call } from '../../../http/routes.ts';
import { say } from '../../../language.ts';
import type { Group } from '../../../service.ts';
import { jobOwnerOf } from '../../../world/access.ts';
import { agentState } from '../agentState.ts';
import { proposeChange } from '../assignments/changes.ts';
import type { StoredMessage } from '../records.ts';
import { deckRecord, messageDeck } from './messageDeck.ts';
import { messageReply } from './messageReply.ts';
import { PHRASES } from './phrases.ts';

const MAX_ITEMS = 40;
const ASKS_FOR_EDIT = /^(add|remove|make|change|show|put|добав|убер|сдела|измени|замени|покажи)/i;

type Review = DeckReviewRecord & { deckMessageId: string };

/** Questions about a deck. Those of one opening share a message, and each is answered by a job of two steps. */
export const deckReviews: Group = ({ world, clock, jobs, stateOf }) => {
  const { open, dialogOf } = stateOf(agentState);
  // Ties a review to its message object, so an ordinary message is told apart by having no entry
  // here. The message must stay the same object; a copy would lose its review.
  const reviews = new WeakMap<StoredMessage, Review>();
  const scopeOf = (call: Call) => ({ ...open(call), dialog: dialogOf(call) });
  const messageOf = (call: Call, id: string) =>
    dialogOf(call).messages.find((one) => one.id === id);

  const queue = jobs.define<
    { item: ReviewItem; answer: string; edit: boolean; onEdit(): void },
    void
  >({
    name: 'agent-review',
    notFound: 'AGENT_REVIEW_NOT_FOUND',
    steps: () => 2,
    // `item` is the very object held in the review, so a status set here shows in the next reply.
    afterStep({ input }) {
      input.item.status = 'running';
    },
    finish({ input: { item, answer, edit, onEdit } }) {
      Object.assign(item, { status: 'ready', answer, edit });
      if (edit) onEdit();
    },
  });

  return [
    route('POST /orgs/:org/agent/dialogs/:dialog/deck-reviews/:review/items', (call) => {
      const { body, language } = call;
      const scope = scopeOf(call);
      const source = messageOf(call, body.filled('deck_message_id'));
      // Index 0 is the one accepted value, since a message yields at most one deck.
      const deck =
        source && body.number('deck_index') === 0 && messageDeck(scope, source, language);
      if (!deck) throw notFound('AGENT_DECK_NOT_FOUND');

      const [id, itemId, text] = [
        call.param('review'),
        body.filled('item_id'),
        body.filled('text'),
      ];
      let message = messageOf(call, id);
      if (!message) {
        const slides = deckRecord(deck, source.id, language).slides.map(
          ({ file_id }) => file_id ?? '',
        );
        // The slide ids are recorded once, in the language of the first question, and later items
        // don't change them. The assignment is noted just for a release, so edits to a deck made
        // in plain conversation propose nothing.
        const review: Review = {
          deckMessageId: source.id,
          deck: { slides, at: source.created_at, title: deck.title },
          items: [],
          assignment_id: source.releaseTitle ? scope.dialog.assignment_id : null,
          change: null,
        };
        message = {
          id,
          role: 'assistant',
          text,
          created_at: clock.iso(),
          // The closure returns the live review, so items added later appear without touching the
          // message again.
          extras: () => ({ review }),
        };
        scope.dialog.messages.push(message);
        reviews.set(message, review);
      }
      const review = reviews.get(message);
      // Also catches an id that belongs to an ordinary message: it has no review, so the
      // comparison is with undefined.
      if (review?.deckMessageId !== source.id)
        throw new Failure('AGENT_REVIEW_CONFLICT', 409, PHRASES.refused);

      // A repeated item id starts no second job and gets the current state back. This check comes
      // before the limit, so a retry still passes when the review is full.
      if (!review.items.some((item) => item.id === itemId)) {
        if (review.items.length >= MAX_ITEMS)
          throw new Failure('AGENT_REVIEW_FULL', 409, PHRASES.refused);
        const n = body.has('slide') ? body.number('slide') : null;
        const item = {
          id: itemId,
          text,
          status: 'waiting',
          answer: '',
          edit: false,
          slide: n ? { n } : null,
        };
        // Slides are counted from 1 in the request: slide 3 reads index 2, and a question without
        // a slide is answered from the first.
        const { headline, note } = deck.slides[(n ?? 1) - 1] ?? {};
        const edit = ASKS_FOR_EDIT.test(text);
        const answer = edit ? say(PHRASES.editNoted, language) : [headline, note].join('. ');
        review.items.push(item);
        // An edit of an assignment's deck is a proposed change to the assignment.
        const onEdit = () => {
          // Looked up when the job finishes, so an assignment gone by then leaves `change` as it
          // was. A later edit replaces the id of an earlier one.
          const assignment = scope.data.assignments.find((one) => one.id === review.assignment_id);
          if (assignment)
            review.change = { id: proposeChange(assignment, text, scope.dialog.id, language).id };
        };
        queue.start(jobOwnerOf(world, call, 'user'), { item, answer, edit, onEdit });
      }
      return messageReply(scope, message, language);
    }),

    route('GET /orgs/:org/agent/dialogs/:dialog/deck-reviews/:review', (call) => {
      const message = messageOf(call, call.param('review'));
      if (!message || !reviews.has(message)) throw notFound('AGENT_REVIEW_NOT_FOUND');
      return messageReply(scopeOf(call), message, call.language);
    }),
  ];
};
