import * as Application from 'expo-application';
import Constants from 'expo-constants';

/** The installed app as the system knows it; absent in a browser and in development runs. */
export const appBuild = {
  nativeVersion: Application.nativeApplicationVersion ?? undefined,
  nativeBuild: Application.nativeBuildVersion ?? undefined,
  configVersion: Constants.expoConfig?.version,
};
