/** The phone's secure store, in memory. */
const texts = new Map();

module.exports = {
  getItemAsync: async (key) => texts.get(key) ?? null,
  setItemAsync: async (key, text) => void texts.set(key, text),
};
