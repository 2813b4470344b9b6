const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The libraries are the project's own.
config.watchFolders = [`${__dirname}/../../../node_modules`];
module.exports = config;
