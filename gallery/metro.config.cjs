const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.watchFolders = [path.dirname(__dirname)];

// What the client fetches later lies outside this project, where the server finds it only by this name.
const { rewriteRequestUrl } = config.server;
config.server.rewriteRequestUrl = (url) =>
  rewriteRequestUrl(url).replace(/^(https?:\/\/[^/]+)?\/src\//, '$1/[metro-watchFolders]/1/src/');

module.exports = config;
