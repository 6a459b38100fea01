/*
 * Mounts the gallery once its fonts and texts are ready.
 */
import { registerRootComponent } from 'expo';
import { Gallery, prepare } from './Gallery';

void prepare().then(() => registerRootComponent(Gallery));
