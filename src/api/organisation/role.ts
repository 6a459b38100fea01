import { ORG_ROLES } from '@/lib/roles';
import { oneOf, orElse } from '../reply';

/** A role that this build doesn't know gets the fewest rights. */
export const readRole = orElse(oneOf(ORG_ROLES), 'reader');
