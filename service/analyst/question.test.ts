/*
 * Guards the word stems against the phrases: a suggested follow-up, sent back as a question, must
 * lead to its own topic.
 */
import { LANGUAGES, say } from '../language.ts';
import { QUESTIONS } from './phrases.ts';
import { TOPICS, topicOf } from './question.ts';

test.each(LANGUAGES)('the analyst understands its own follow-ups in %s', (language) => {
  expect(TOPICS.map((topic) => topicOf(say(QUESTIONS[topic], language)))).toEqual(TOPICS);
});
