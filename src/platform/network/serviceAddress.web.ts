import type { ResolveServiceAddress } from './serviceAddress.types';

/** A setting that begins with "/" names a service behind the host that also serves the page. */
export const resolveServiceAddress: ResolveServiceAddress = (setting) => {
  const address = setting.trim();
  return address.startsWith('/') ? window.location.origin + address : address;
};
