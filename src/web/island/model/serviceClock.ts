/** How far the phone's clock is ahead of the service's, which sets the agents' times. */
let ahead = 0;

export const setServiceTime = (now: number) => void (ahead = Date.now() - now);

export const serviceNow = () => Date.now() - ahead;
