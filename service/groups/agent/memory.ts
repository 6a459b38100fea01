/*
 * Keeps a list of remembered facts per organisation and serves it. Facts come in through the POST
 * route or through a responder that recognises a request to remember in a question; both use
 * remember, which puts the newest first. Replies are built by entryReply, which picks the language
 * and tells the caller whether they may delete the entry. The DELETE route applies that same check
 * again before it removes anything.
 */
import { randomUUID } from 'node:crypto';
import type { MemoryEntry, MemoryList } from '../../../src/api/agent/memory.ts';
import { notAllowed, notFound } from '../../http/failure.ts';
import { FileReply, route, type Call } from '../../http/routes.ts';
import type { Group } from '../../service.ts';
import { hasRole, membershipOf, personOf } from '../../world/access.ts';
import { inLanguage } from '../../world/names.ts';
import { perRecord } from '../../world/perRecord.ts';
import type { Organisation } from '../../world/records.ts';
import { agentState } from './agentState.ts';
import { agentResponders } from './answers/responders.ts';
import { asSentence } from './assignments/changes.ts';
import { sampleMemory, type StoredMemory } from './samples/memory.ts';

/**
 * The group holds the bare fact: "Remember, that we close at 22" yields "we close at 22". At least
 * one space, comma or colon must follow the verb, so "remembered" doesn't match. The s flag lets a
 * fact run over several lines.
 */
const ASKS_TO_REMEMBER = /^(?:remember|запомни)[\s,:]+(?:that |что )?(.+)/is;
const REMEMBERED = {
  ru: 'Запомнил. Буду учитывать это в ответах.',
  kk: 'Есте сақтадым. Жауаптарда ескеремін.',
  ky: 'Эстеп калдым. Жоопторумда эске алам.',
  uz: 'Eslab qoldim. Javoblarda hisobga olaman.',
  en: 'Remembered. I will take it into account.',
  tr: 'Aklımda. Yanıtlarımda dikkate alacağım.',
};

/** What the agent remembers about an organisation. Editors add entries; admins and an entry's author delete it. */
export const agentMemory: Group = ({ world, clock, stateOf }) => {
  const { open } = stateOf(agentState);
  // One organisation starts with samples, the others with an empty list.
  const entriesOf = perRecord((org: Organisation) =>
    org.id === 'mindal' ? sampleMemory(clock) : [],
  );
  const canEdit = (call: Call) => hasRole(membershipOf(world, call).member, 'regular');
  // An entry without an author matches no caller, which leaves it to admins.
  const canDelete = (call: Call, { authorId }: StoredMemory) =>
    authorId === call.personId || hasRole(membershipOf(world, call).member, 'admin');

  // The type of the fields leaves out id and created_at, so the spread can't replace the fresh
  // ones.
  function remember(org: Organisation, fields: Omit<StoredMemory, 'id' | 'created_at'>) {
    const entry = { id: randomUUID(), created_at: clock.iso(), ...fields };
    entriesOf(org).unshift(entry);
    return entry;
  }

  function entryOf(call: Call): StoredMemory {
    const entry = entriesOf(open(call).org).find(({ id }) => id === call.param('entry'));
    if (!entry) throw notFound('AGENT_MEMORY_NOT_FOUND');
    return entry;
  }

  function entryReply(call: Call, entry: StoredMemory): MemoryEntry {
    const { id, text, created_at, authorId, file } = entry;
    return {
      id,
      created_at,
      text: inLanguage(text, call.language),
      author: authorId ? personOf(world, { personId: authorId }).name : null,
      can_delete: canDelete(call, entry),
      attachment: file
        ? {
            name: file.name,
            size: file.bytes.length,
            mime: file.type,
            kind: file.type.startsWith('image/') ? 'photo' : 'file',
          }
        : null,
    };
  }

  // Answers null and stores nothing unless the question asks to remember something.
  stateOf(agentResponders).add(({ org, question, personId }) => {
    const fact = ASKS_TO_REMEMBER.exec(question)?.[1];
    if (!fact) return null;
    remember(org, { text: asSentence(fact), authorId: personId });
    return { text: REMEMBERED };
  });

  return [
    route(
      'GET /orgs/:org/agent/memory',
      (call) =>
        ({
          entries: entriesOf(open(call).org).map((entry) => entryReply(call, entry)),
          can_edit: canEdit(call),
        }) satisfies MemoryList,
    ),

    route('POST /orgs/:org/agent/memory', (call) => {
      const { org } = open(call);
      if (!canEdit(call)) throw notAllowed();
      return entryReply(
        call,
        remember(org, {
          text: call.body.filled('text'),
          authorId: call.personId,
          file: call.files.get('file'),
        }),
      );
    }),

    route('DELETE /orgs/:org/agent/memory/:entry', (call) => {
      // The lookup comes first, so an unknown id is reported as not found and not as forbidden.
      const entry = entryOf(call);
      if (!canDelete(call, entry)) throw notAllowed();
      const entries = entriesOf(open(call).org);
      // Counts on entriesOf returning the same list each time, so that indexOf finds the entry by
      // identity.
      entries.splice(entries.indexOf(entry), 1);
    }),

    route('GET /orgs/:org/agent/memory/:entry/file', (call) => {
      const { file } = entryOf(call);
      // An entry without a file gets the same error as a missing entry.
      if (!file) throw notFound('AGENT_MEMORY_NOT_FOUND');
      return new FileReply(file.bytes, file.type);
    }),
  ];
};
