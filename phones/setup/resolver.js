const plain = require('@react-native/jest-preset/jest/resolver.js');
const worklets = require('react-native-worklets/jest/resolver.js');

/** What runs beside the script on phones runs in it here. */
module.exports = (request, options) =>
  [request, options.basedir].some((name) => name.includes('react-native-worklets'))
    ? worklets(request, options)
    : plain(request, options);
