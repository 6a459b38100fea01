import { api } from '../client';
import { deleteListed } from '../deleteListed';
import { startsJob } from '../jobs/startJob';
import { path, query, serviceUrl } from '../path';
import { flag, listOf, shape } from '../reply';
import { isSameFileName } from '../sameText';
import { sendOnce } from '../sendOnce';
import { assignments } from './assignments';
import { readDialog, readDialogFile, type AgentDialog } from './dialog';
import { memory } from './memory';
import {
  readFeedback,
  readJob,
  readMessage,
  type AgentFeedback,
  type AgentMessage,
} from './message';
import { postForm, type LocalFile } from './postForm';

export type DialogPage = { dialog: AgentDialog; messages: AgentMessage[]; has_more: boolean };

export type AgentQuestion = {
  dialog_id: string;
  question: string;
  /** The paths that `uploadFile` returned. */
  attachments: string[];
  progress_id: string;
  quote?: string;
};

export type ReviewQuestion = {
  item_id: string;
  text: string;
  deck_message_id: string;
  deck_index: number;
  /** From 1; null for the whole deck. */
  slide: number | null;
};

const readPage = shape<DialogPage>({
  dialog: readDialog,
  messages: listOf(readMessage),
  has_more: flag,
});

/** Dialogs with the agent, its assignments and its memory. */
export const agent = {
  /** One that stays empty is never listed, so a second one does no harm. */
  createDialog: (org: string) =>
    api(path`/orgs/${org}/agent/dialogs`, { method: 'POST', repeats: true }).then(readDialog),

  dialogs: (org: string, search?: string) =>
    api(
      search ? path`/orgs/${org}/agent/dialogs?q=${search}` : path`/orgs/${org}/agent/dialogs`,
    ).then(listOf(readDialog)),

  /** The whole dialog, or the last `limit` messages that are older than the message `before`. */
  dialog: (org: string, dialog: string, page?: { limit: number; before?: string | null }) =>
    api(path`/orgs/${org}/agent/dialogs/${dialog}` + query(page ?? {})).then(readPage),

  updateDialog: (org: string, dialog: string, body: { title: string } | { pinned: boolean }) =>
    api(path`/orgs/${org}/agent/dialogs/${dialog}`, { method: 'PATCH', body }).then(readDialog),

  deleteDialog: (org: string, dialog: string) =>
    deleteListed(path`/orgs/${org}/agent/dialogs/${dialog}`, dialog, () => agent.dialogs(org)),

  markRead: (org: string, dialog: string) =>
    api<void>(path`/orgs/${org}/agent/dialogs/${dialog}/read`, { method: 'POST', repeats: true }),

  uploadFile: (org: string, dialog: string, file: LocalFile) =>
    sendOnce({
      kind: 'file',
      key: [org, dialog, file],
      look: () => agent.files(org, dialog),
      // Should the service have renamed it, a second copy does no harm; another file would.
      find: (added) => added.find(({ path }) => isSameFileName(path.split('/').at(-1), file.name)),
      send: () =>
        postForm(path`/orgs/${org}/agent/dialogs/${dialog}/files`, file).then(readDialogFile),
    }),

  files: (org: string, dialog: string) =>
    api(path`/orgs/${org}/agent/dialogs/${dialog}/files`).then(listOf(readDialogFile)),

  fileUrl: (org: string, dialog: string, file: string) =>
    serviceUrl(path`/orgs/${org}/agent/dialogs/${dialog}/files/${file}`),

  feedback: (org: string, dialog: string, message: string, body: AgentFeedback) =>
    api(path`/orgs/${org}/agent/dialogs/${dialog}/messages/${message}/feedback`, {
      method: 'PUT',
      body,
    }).then(shape<Pick<AgentMessage, 'feedback'>>({ feedback: readFeedback })),

  addReviewItem: (org: string, dialog: string, review: string, body: ReviewQuestion) =>
    api(path`/orgs/${org}/agent/dialogs/${dialog}/deck-reviews/${review}/items`, {
      method: 'POST',
      body,
      repeats: true,
    }).then(readMessage),

  review: (org: string, dialog: string, review: string) =>
    api(path`/orgs/${org}/agent/dialogs/${dialog}/deck-reviews/${review}`).then(readMessage),

  /** Sent again with the same `progress_id`, it finds the job that is already there. */
  startJob: (org: string, body: AgentQuestion) =>
    api(path`/orgs/${org}/agent/jobs`, { ...startsJob, body }).then(readJob),

  activeJobs: (org: string) => api(path`/orgs/${org}/agent/jobs`).then(listOf(readJob)),

  job: (org: string, job: string) => api(path`/orgs/${org}/agent/jobs/${job}`).then(readJob),

  cancelJob: (org: string, job: string) =>
    api(path`/orgs/${org}/agent/jobs/${job}/cancel`, { method: 'POST', repeats: true }).then(
      readJob,
    ),

  /** A `SuggestionsReply`; its store cleans it, as does the prompt library's. */
  suggestions: (org: string) => api(path`/orgs/${org}/agent/suggestions`),

  promptLibrary: (org: string, locale: string) =>
    api(path`/orgs/${org}/agent/prompt-library?locale=${locale}`),

  assignments,
  memory,
};
