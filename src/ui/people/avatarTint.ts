import { colors } from '../tokens/colors';

const AVATAR_TINTS = [
  '#0E9F74',
  '#DB8A18',
  '#8B5CF6',
  '#DE4A56',
  '#0F8FB5',
  '#C2569B',
  '#5B6B8C',
  '#A0742A',
] as const;

/** Gives a person the same colour everywhere; the signed-in user is always in the brand's. */
export function avatarTint(userId: string, own = false): string {
  if (own) return colors.brand;
  let hash = 0;
  for (let index = 0; index < userId.length; index += 1) {
    hash = (hash * 31 + userId.charCodeAt(index)) % 2 ** 32;
  }
  return AVATAR_TINTS[hash % AVATAR_TINTS.length] ?? colors.brand;
}
