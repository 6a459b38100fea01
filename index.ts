import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { provideAppFonts } from './src/platform/appFonts';
import { standInPhoneFrame } from './src/platform/phoneFrame';

if (!standInPhoneFrame()) {
  provideAppFonts();
  registerRootComponent(App);
}
