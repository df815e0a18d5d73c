// Only iOS needs Google's messaging kit, for its token, and the kit ends the app when it has no services file.
const platforms = process.env.GOOGLE_SERVICES_IOS ? { android: null } : { android: null, ios: null };

export default {
  dependencies: {
    "@react-native-firebase/app": { platforms },
    "@react-native-firebase/messaging": { platforms },
  },
};
