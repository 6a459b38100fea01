/*
 * Supplies what appears in a dialog's feed: bubbles, a thinking row, answers and cards, each built
 * as a string of markup. `addToFeed` turns such a string into an element of the pane made by
 * `dialogPane` and shifts the feed to suit. The builders keep no state, so each call gives fresh
 * markup with the current texts.
 */
import { bindText } from '../../runtime/bindText';
import { append, each, find } from '../../runtime/dom';
import { icon } from '../../runtime/icons';
import { text } from '../../runtime/page';
import { agentAvatar } from './avatars';
import { deckSlides } from './deck';

/** Adds an item to a dialog's feed, and moves the feed so that its end stays in view. */
export function addToFeed(dialog: HTMLElement, markup: string): HTMLElement {
  const feed = find('.feed', dialog);
  // Appended before measuring, since the new item's height has to count.
  const item = append(feed, markup);
  // Layout heights ignore transforms, so the shift from an earlier item doesn't distort this one.
  const overflow = feed.offsetHeight - find('.feed-window', dialog).offsetHeight;
  // A feed of 700 pixels in a window of 500 moves up by 200. One that still fits gives a negative
  // overflow, which is raised to 0 so that the feed stays at the top.
  feed.style.transform = `translateY(${-Math.max(0, overflow)}px)`;
  return item;
}

export const userBubble = (words: string) => `<div class="bubble">${bindText(words)}</div>`;

export const thinkingRow = (step: string) =>
  `<div class="thinking"><span class="shine">${step}</span><i class="spinner"></i>0:00${icon('chev', 16)}</div>`;

/**
 * Paragraphs are inserted as they come, unlike the words of a bubble, which go through `bindText`
 * here.
 */
export const answerCard = (paragraphs: string[], look: '' | 'lead' = '') =>
  `<div class="card answer ${look}">${each(paragraphs, (words) => `<p>${words}</p>`)}</div>`;

export const daySeparator = () => `<div class="day">${text('ui.today')}</div>`;

export const assignmentCard = () => `
  <div class="card">
    <div class="card-head">${agentAvatar('revenue', 40)}<b>${text('wn.task.title')}</b></div>
    <dl>
      <dt>${text('ui.when')}</dt><dd>${text('wn.task.when')}</dd>
      <dt>${text('ui.objects')}</dt><dd>${text('wn.task.where')}</dd>
      <dt>${text('ui.what')}</dt><dd>${bindText(text('wn.task.what'))}</dd>
    </dl>
    <div class="pills">
      <div class="pill launch on-dark">${text('ui.enable')}</div>
      <div class="pill edit">${text('ui.edit')}</div>
    </div>
  </div>`;

export const startedCard = () => `
  <div class="card started">
    <div class="card-head">
      ${agentAvatar('revenue', 44)}
      <b><small>${text('ui.enabled')}</small>${text('wn.task.title')}</b>
    </div>
    <p>${text('ui.firstRun', { when: text('wn.task.first') })}</p>
    <p class="here">${icon('chat', 18)}${text('ui.here')}</p>
  </div>`;

export const reportCard = () => `
  <div class="card report">
    <div class="card-head"><b>${text('wn.rel.title')}</b><time>9:00</time></div>
    <p>${text('wn.rel.text')}</p>
  </div>`;

/**
 * The empty string adds a fourth, blank thumbnail after the three slides. The slides are rendered
 * in full inside the thumbnails, so a change in deck.ts shows here as well.
 */
export const deckCard = () => `
  <div class="card deck">
    <div class="thumbnails">${each([...deckSlides(), ''], (slide) => `<div>${slide}</div>`)}</div>
    <b>${bindText(text('wn.deck.title'))}</b>
    <small class="one-line">${text('ui.deckMeta')}</small>
    <div class="pills">
      <div class="pill watch on-dark">${text('ui.watch')}</div>
      <div class="pill share">${icon('share', 20)}</div>
    </div>
  </div>`;
