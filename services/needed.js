/** Reads a further setting of a service that is switched on. Throws if it is missing, as the service couldn't be built. */
module.exports = function needed(setting) {
  if (!process.env[setting]) throw new Error(`Set ${setting}: a service that is switched on needs it (see "Settings" in the README).`);
  return process.env[setting];
};
