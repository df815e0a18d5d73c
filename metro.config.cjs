const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

if (process.env.EXPO_PUBLIC_RELEASE === "true") {
  config.resolver.sourceExts.unshift("release.ts");
}

module.exports = config;
