import { buildSettings } from '../version/buildSettings';
import { resolveServiceAddress } from './serviceAddress';

/** The service's base URL, the start of every request path; empty in the offline demo. */
export const API_BASE = resolveServiceAddress(buildSettings.apiBase);

/** False in the offline demo: the stores start with sample data and apply every change locally. */
export const apiEnabled = API_BASE !== '';
