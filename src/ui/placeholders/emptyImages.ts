import chats from '../../../assets/empty/blue-soft-3d-v2/chats.png';
import dashboards from '../../../assets/empty/blue-soft-3d-v2/dashboards.png';
import learning from '../../../assets/empty/blue-soft-3d-v2/learning.png';
import objects from '../../../assets/empty/blue-soft-3d-v2/objects.png';
import payments from '../../../assets/empty/blue-soft-3d-v2/payments.png';
import pulse from '../../../assets/empty/blue-soft-3d-v2/pulse.png';
import rules from '../../../assets/empty/blue-soft-3d-v2/rules.png';
import schedules from '../../../assets/empty/blue-soft-3d-v2/schedules.png';

/** Empty-state illustrations. */
export const EMPTY_IMAGES = {
  chats,
  dashboards,
  learning,
  notifications: pulse,
  payments,
  reports: schedules,
  /** Also an agent that remembers nothing yet. */
  rules,
  objects,
};
