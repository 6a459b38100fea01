/*
 * Frames a screen with a header, scrolling content and an optional action pinned below it.
 * `children`, `list` and `keyboardAware` pass through untouched to `ScrollUnderHeader`, whose prop
 * types they borrow.
 */
import type { ComponentProps, ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PushHeader } from '@/ui/screen/PushHeader';
import { ScrollUnderHeader } from '@/ui/screen/ScrollUnderHeader';
import { StickyFooter } from '@/ui/screen/StickyFooter';

export const PAGE_INSET = 16;

type Props = Pick<
  ComponentProps<typeof ScrollUnderHeader>,
  'children' | 'list' | 'keyboardAware'
> & {
  title: string;
  caption?: string;
  masked?: boolean;
  onBack: () => void;
  /** Stays at the bottom of the screen. */
  action?: ReactNode;
};

/** The frame of every screen of data management. */
export function DataPage({ title, caption, masked, onBack, action, ...content }: Props) {
  const { bottom } = useSafeAreaInsets();
  // With an action, the content ends 18 above the footer. Without one it has to clear the bottom
  // inset itself: an inset of 34 gives a padding of 58.
  return (
    <ScrollUnderHeader
      {...content}
      header={
        <PushHeader material title={title} caption={caption} masked={masked} onBack={onBack} />
      }
      contentContainerStyle={{
        flexGrow: 1,
        paddingHorizontal: PAGE_INSET,
        paddingBottom: action ? 18 : bottom + 24,
      }}
      footer={action && <StickyFooter>{action}</StickyFooter>}
    />
  );
}
