/*
 * Puts the role cards into a scrolling sheet. Choosing a role doesn't close it; the caller has to
 * turn visible off, as changeRole does.
 */
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { RoleCards, type RoleChoice } from './RoleCards';

type Props = RoleChoice & { visible: boolean; title: string; onClose: () => void };

export function RolePickerSheet({ visible, title, onClose, ...choice }: Props) {
  return (
    <Sheet name="role_picker" visible={visible} title={title} onClose={onClose}>
      <SheetScroll>
        <RoleCards {...choice} />
      </SheetScroll>
    </Sheet>
  );
}
