const PhoneEnvironment = require('../jest.environment');
const { loadYoga } = require('yoga-layout/load');

/** Gives the tests the layout engine of the phones. Its package is made of modules that Jest can't load within a test. */
module.exports = class extends PhoneEnvironment {
  async setup() {
    await super.setup();
    this.global.yoga = await loadYoga();
  }
};
