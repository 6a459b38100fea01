import { registerRootComponent } from 'expo';
import './src/app/launch/preloadFirstScreen';
import { App } from './src/app/App';
import { startApp } from './src/app/launch/startApp';
import { provideAppFonts } from './src/platform/display/appFonts';
import { mountPhoneFrame } from './src/platform/display/phoneFrame';

if (!mountPhoneFrame()) {
  provideAppFonts();
  startApp();
  registerRootComponent(App);
}
