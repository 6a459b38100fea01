import type { ResolveServiceAddress } from './serviceAddress.types';

/** A setting that starts with "/" is relative to the page's origin. */
export const resolveServiceAddress: ResolveServiceAddress = (setting) => {
  const address = setting.trim();
  return address.startsWith('/') ? window.location.origin + address : address;
};
