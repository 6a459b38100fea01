const { withAppBuildGradle } = require('expo/config-plugins');
const replaced = require('./replaced.cjs');

// Read when Gradle runs, so that no secret is written into the project. Without a key Gradle looks for a file of that
// name, and the build stops with it.
const RELEASE_KEY = `
        release {
            def key = System.getenv('ANDROID_KEYSTORE') ?: 'ANDROID_KEYSTORE is not set'
            storeFile rootDir.parentFile.toPath().resolve(key).toFile()
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD') ?: System.getenv('ANDROID_KEYSTORE_PASSWORD')
        }`;

/**
 * A config plugin that signs a release with our own key. The template's is public, and whoever has it could sign a
 * package that Android takes for the app's next version.
 */
module.exports = function withReleaseSigning(config) {
  return withAppBuildGradle(config, (mod) => {
    const { modResults } = mod;
    modResults.contents = replaced(
      replaced(modResults.contents, /signingConfigs \{/, `$&${RELEASE_KEY}`),
      /(\n {8}release \{(?:(?!\n {8}\}).)*?signingConfig signingConfigs\.)debug/s,
      '$1release',
    );
    return mod;
  });
};
