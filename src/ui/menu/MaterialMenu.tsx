import { Fragment, useState, type ReactNode } from 'react';
import {
  DropdownMenu,
  DropdownMenuItem,
  HorizontalDivider,
  Host,
  Icon,
  Text,
  useMaterialColors,
} from '@/platform/input/dropdownMenu';
import { useLingering } from '../motion/lingering';
import { colors } from '../tokens/colors';
import { absoluteFill } from '../tokens/shape';
import type { MenuAction } from './MenuView.types';

const ICON_SIZE = 24;
/** Longer than Android takes to fade a menu out. */
const EXIT_MS = 500;
/** Clipped to the window, a menu would be off by the height of the status bar. */
const POPUP = { clippingEnabled: false };

type Handlers = { onPick: (id: string) => void; onClose: () => void };
type Props = Handlers & {
  /** Null closes the menu. */
  actions: MenuAction[] | null;
};

/**
 * Android's dropdown menu in the brand's colours, next to the view that it fills. There is no native view while it is
 * closed: each is a Compose tree of its own, and a list has a menu in every row.
 */
export default function MaterialMenu({ actions, ...handlers }: Props) {
  const { drawn, leaving } = useLingering(actions, EXIT_MS);
  if (!drawn) return null;
  return (
    <Host colorScheme="light" seedColor={colors.brand} style={absoluteFill}>
      <Dropdown expanded={!leaving} actions={drawn} {...handlers} />
    </Host>
  );
}

type DropdownProps = Handlers & {
  expanded: boolean;
  actions: MenuAction[];
  /** What it is anchored to; its parent without them. */
  children?: ReactNode;
};

function Dropdown({ expanded, actions, onPick, onClose, children }: DropdownProps) {
  return (
    <DropdownMenu expanded={expanded} onDismissRequest={onClose} properties={POPUP}>
      {children}
      <DropdownMenu.Items>
        <Actions actions={actions} onPick={onPick} />
      </DropdownMenu.Items>
    </DropdownMenu>
  );
}

type ActionsProps = { actions: MenuAction[]; onPick: (id: string) => void };

function Actions({ actions, onPick }: ActionsProps) {
  return actions.map((action) => {
    const { id = action.title, attributes, subactions, displayInline } = action;
    if (attributes?.hidden) return null;
    if (!subactions?.length) return <Item key={id} action={action} onClick={() => onPick(id)} />;
    if (!displayInline) {
      return <Submenu key={id} action={action} actions={subactions} onPick={onPick} />;
    }
    return (
      <Fragment key={id}>
        <HorizontalDivider />
        <Actions actions={subactions} onPick={onPick} />
        <HorizontalDivider />
      </Fragment>
    );
  });
}

function Submenu({ action, actions, onPick }: ActionsProps & { action: MenuAction }) {
  const [expanded, setExpanded] = useState(false);
  return (
    <Dropdown
      expanded={expanded}
      actions={actions}
      onPick={(id) => {
        setExpanded(false);
        onPick(id);
      }}
      onClose={() => setExpanded(false)}
    >
      <Item action={{ ...action, state: 'off' }} onClick={() => setExpanded(true)} />
    </Dropdown>
  );
}

function Item({ action, onClick }: { action: MenuAction; onClick: () => void }) {
  const { title, image, state, attributes } = action;
  const { error } = useMaterialColors();
  const ink = attributes?.destructive ? error : undefined;
  return (
    <DropdownMenuItem
      enabled={!attributes?.disabled}
      elementColors={{ textColor: ink, leadingIconColor: ink }}
      onClick={onClick}
    >
      <DropdownMenuItem.Text>
        <Text>{title}</Text>
      </DropdownMenuItem.Text>
      {image !== undefined && (
        <DropdownMenuItem.LeadingIcon>
          <Icon source={image} size={ICON_SIZE} />
        </DropdownMenuItem.LeadingIcon>
      )}
      {state === 'on' && (
        <DropdownMenuItem.TrailingIcon>
          <Text>✓</Text>
        </DropdownMenuItem.TrailingIcon>
      )}
    </DropdownMenuItem>
  );
}
