import { api } from '../client';
import { path } from '../path';

/** Lets the service update what the phone shows of a long job while the client is closed. */
export const liveActivities = {
  register: (
    jobId: string,
    body: {
      org_id: string;
      activity_id: string;
      push_token: string;
      environment: string;
      kind: string;
    },
  ) => api(path`/push/live-activities/${jobId}`, { method: 'PUT', body }),

  viewed: (activityId: string) =>
    api(path`/push/live-activities/${activityId}/viewed`, { method: 'POST', repeats: true }),
};
