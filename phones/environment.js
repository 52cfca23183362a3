const { loadYoga } = require('yoga-layout/load');
const PhoneEnvironment = require('../jest.environment');

/** Provides the layout engine of the phones. Jest can't load its package, an ES module, inside a test. */
module.exports = class extends PhoneEnvironment {
  async setup() {
    await super.setup();
    this.global.yoga = await loadYoga();
  }
};
