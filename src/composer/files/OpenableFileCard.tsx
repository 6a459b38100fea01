/*
 * Makes a file card pressable: a press hands `prepare` and `present` to `useFileOpener`, whose
 * `loading` flag disables the button, marks it busy and shows the spinner until it clears.
 */
import { Pressable } from 'react-native';
import { FileCard, type FileCardProps } from './FileCard';
import { useFileOpener, type PrepareFile, type PresentFile } from './useFileOpener';

type Props = FileCardProps & { prepare: PrepareFile; present: PresentFile };

export function OpenableFileCard({ prepare, present, ...card }: Props) {
  const { loading, open } = useFileOpener();
  return (
    <Pressable
      role="button"
      aria-label={card.name}
      aria-busy={loading}
      disabled={loading}
      onPress={() => void open(prepare, present)}
    >
      <FileCard {...card} loading={loading} />
    </Pressable>
  );
}
