import { ChevronRightIcon } from '../icons/icons';
import { chevronColor } from '../tokens/colors';

/** Says that a row opens something. */
export function RowChevron() {
  return <ChevronRightIcon size={18} color={chevronColor} />;
}
