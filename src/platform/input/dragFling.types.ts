/** Call when a gesture takes over a touch, so that the platform starts no fling of its own at the release. */
export type PreventFling = () => void;
