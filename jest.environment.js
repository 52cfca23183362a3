const PhoneEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

/**
 * Clears all timers at the end of a test file. Otherwise the app's timers, such as a request's timeout, would keep Jest's
 * worker running.
 */
module.exports = class extends PhoneEnvironment {
  timers = new Set();

  async setup() {
    await super.setup();
    for (const name of ['setTimeout', 'setInterval']) {
      const start = this.global[name];
      this.global[name] = (...args) => {
        const timer = start(...args);
        if (this.timers) this.timers.add(timer);
        else clearTimeout(timer);
        return timer;
      };
    }
  }

  async teardown() {
    this.timers.forEach(clearTimeout);
    this.timers = null;
    await super.teardown();
  }
};
