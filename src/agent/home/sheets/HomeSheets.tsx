/*
 * Shows one bottom sheet at a time for a dialog or an assignment: a rename form, a short-title
 * form or a list of files. The parent chooses the content through the sheet prop and closes with
 * null, while a local copy of the last non-null sheet keeps something to render during the
 * closing. Both forms share NameForm and differ in their subject, length limit and save action;
 * the files go through DialogFiles.
 */
import { useState } from 'react';
import { agent } from '@/api/agent/agent';
import type { AgentDialog } from '@/api/agent/dialog';
import { AttachmentFileCard } from '@/composer/files/AttachmentFileCard';
import { ConversationActions } from '@/conversation/ConversationActions';
import { useT } from '@/i18n/translate';
import type { ChatTenant } from '@/session/chatTenant';
import { Sheet } from '@/ui/sheet/Sheet';
import { saveShortTitle } from '../../actions/assignmentActions';
import { changeDialog } from '../../actions/dialogActions';
import { assignmentShortTitle, SHORT_TITLE_MAX } from '../../labels/assignmentLabels';
import { rememberDialog } from '../../stores/dialogList';
import type { HomeSheet } from '../homeActions';
import { NameForm } from './NameForm';

const DIALOG_TITLE_MAX = 120;

/**
 * The keys are the sheet kinds, so the title lookup below needs an entry for any kind that can be
 * shown.
 */
const TITLES = {
  rename: 'agent.renameTitle',
  shortTitle: 'agent.shortTitleLabel',
  files: 'agent.files',
} as const;

type Props = { tenant: ChatTenant; sheet: HomeSheet | null; onClose: () => void };

/** The sheets that the hold menus open. */
export function HomeSheets({ tenant, sheet, onClose }: Props) {
  const t = useT();
  const { orgId } = tenant;
  // The content stays while the sheet slides away.
  const [shown, setShown] = useState(sheet);
  // Setting state during render makes React render again at once, before the children see the old
  // content. The comparison stops the loop, and a null sheet leaves the last content in place.
  if (sheet && sheet !== shown) setShown(sheet);
  if (!shown) return null;

  const label = t(TITLES[shown.kind]);
  // Visibility follows the prop and not the kept copy, so null starts the closing while the
  // content is still there. The key remounts the sheet when the kind changes, so state of one kind
  // doesn't carry over to another.
  return (
    <Sheet
      key={shown.kind}
      visible={sheet !== null}
      title={label}
      tall={shown.kind === 'files'}
      onClose={onClose}
    >
      {shown.kind === 'files' && <DialogFiles tenant={tenant} dialog={shown.dialog} />}
      {shown.kind === 'rename' && (
        <NameForm
          subjectId={shown.dialog.id}
          label={label}
          initial={shown.dialog.title?.trim() ?? ''}
          maxLength={DIALOG_TITLE_MAX}
          onSave={(title) => changeDialog(orgId, shown.dialog.id, { title })}
          onClose={onClose}
        />
      )}
      {shown.kind === 'shortTitle' && (
        <NameForm
          subjectId={shown.assignment.id}
          label={label}
          initial={assignmentShortTitle(shown.assignment)}
          maxLength={SHORT_TITLE_MAX}
          onSave={(name) => saveShortTitle(orgId, shown.assignment.id, name)}
          onClose={onClose}
        />
      )}
    </Sheet>
  );
}

function DialogFiles({
  tenant: { orgId, userId },
  dialog,
}: {
  tenant: ChatTenant;
  dialog: AgentDialog;
}) {
  // A file is named by the last part of its path: 'a/b.pdf' gives 'b.pdf', while 'a/' ends in an
  // empty part and falls back to the whole path.
  return (
    <ConversationActions
      page="files"
      conversation={{ id: dialog.id, title: dialog.title ?? '' }}
      source={{
        files: () => agent.files(orgId, dialog.id),
        update: (change) => agent.updateDialog(orgId, dialog.id, change),
      }}
      onUpdated={(updated) => rememberDialog(orgId, updated)}
      renderFile={({ id, path, size_bytes, mime }) => (
        <AttachmentFileCard
          name={path.split('/').at(-1) || path}
          size={size_bytes}
          mime={mime}
          source={{
            remote: {
              key: [userId, orgId, dialog.id, id],
              url: agent.fileUrl(orgId, dialog.id, id),
            },
          }}
        />
      )}
    />
  );
}
