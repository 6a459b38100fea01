/*
 * Registers the root component, if there is one, after providing the fonts.
 */
import { registerRootComponent } from 'expo';
import { rootComponent } from './src/app/root/rootComponent';
import { provideAppFonts } from './src/platform/display/appFonts';

const Root = rootComponent();
if (Root) {
  provideAppFonts();
  registerRootComponent(Root);
}
