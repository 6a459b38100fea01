/*
 * Shows the verify, like and dislike sheets of the demo chat. The caller decides through `sheet`
 * which is open, so at most one is visible, and a name that matches none of them shows nothing.
 * Closing reports the name of the sheet that closed.
 */
import { useState } from 'react';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { ReasonChips } from '../feedback/ReasonChips';
import { REASONS } from '../feedback/reasons';
import type { ChatState } from '../flow/chatState';
import type { DemoFlow } from './demoFlow';
import { VerifySheet } from './VerifySheet';

type SheetName = ChatState['sheet'];
type Props = { demo: DemoFlow; sheet: SheetName; onClose: (sheet: SheetName) => void };

/** The canned answer's sheets. They send nothing. */
export default function DemoSheets({ demo, sheet, onClose }: Props) {
  const t = useT();

  function dislike(code: string) {
    // No `onClose` is needed here, since `dispute` sets the open sheet to null itself. Called
    // without an article, it asks a general question.
    if (code === 'wrong_data') return demo.dispute();
    onClose('dislike');
    showToast(t('chat.dislikeThanks'));
  }

  return (
    <>
      <VerifySheet
        visible={sheet === 'verify'}
        onClose={() => onClose('verify')}
        onDispute={demo.dispute}
      />
      <Sheet visible={sheet === 'like'} title={t('chat.likeTitle')} onClose={() => onClose('like')}>
        <LikeForm onDone={() => onClose('like')} />
      </Sheet>
      <Sheet
        visible={sheet === 'dislike'}
        title={t('chat.dislikeTitle')}
        onClose={() => onClose('dislike')}
      >
        {REASONS.down.map(({ code, label }) => (
          <SheetRow
            key={code}
            label={t(label)}
            sub={code === 'wrong_data' ? t('chat.dislikeWrongDataSub') : undefined}
            onPress={() => dislike(code)}
          />
        ))}
      </Sheet>
    </>
  );
}

/**
 * Pressing a reason adds it, pressing it again removes it, and sending needs at least one. The
 * choice stays in this form: `onDone` carries no codes.
 */
function LikeForm({ onDone }: { onDone: () => void }) {
  const t = useT();
  const [chosen, setChosen] = useState<string[]>([]);
  return (
    <>
      <ReasonChips
        rating="up"
        chosen={chosen}
        onPress={(code) =>
          setChosen(
            chosen.includes(code) ? chosen.filter((other) => other !== code) : [...chosen, code],
          )
        }
      />
      <Button
        label={t('chat.likeSend')}
        haptic={false}
        disabled={chosen.length === 0}
        onPress={() => {
          onDone();
          // The thanks comes after the request to close, so it is not tied to the open sheet.
          notifySaved(t('chat.likeThanks'), 'bar');
        }}
      />
    </>
  );
}
