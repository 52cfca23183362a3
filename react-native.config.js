/**
 * Turns off native autolinking on Android and iOS for the packages in `leftOut`.
 */
const { leftOut } = require('./services');

module.exports = { dependencies: Object.fromEntries(leftOut.map((name) => [name, { platforms: { android: null, ios: null } }])) };
