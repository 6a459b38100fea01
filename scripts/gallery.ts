import { startService } from '../service/start.ts';
import { exportBuild } from './checks/builds.ts';
import { buildGenerated } from './generated.ts';

/** Builds the gallery of UI components and serves it, signed in to a local service of its own. */

await buildGenerated();
console.log('Building the gallery…');
const built = await exportBuild('gallery');
if (!built.ok) throw new Error(built.output);

const { url, control } = await startService({ staticDir: 'build/gallery' });
const { access_token, refresh_token } = control.session();
console.log(`Open ${url}/?access=${access_token}&refresh=${refresh_token}`);
