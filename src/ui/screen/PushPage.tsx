import type { ComponentProps, ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PushHeader } from './PushHeader';
import { ScrollUnderHeader } from './ScrollUnderHeader';
import { StickyFooter } from './StickyFooter';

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

/** A screen with a title and a way back: the frame of lists, settings and forms. */
export function PushPage({ title, caption, masked, onBack, action, ...content }: Props) {
  const { bottom } = useSafeAreaInsets();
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
