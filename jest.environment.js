const PhoneEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

/**
 * A test file's timers end with it, as the app's do when it is closed.
 * The store's writer, a request's time limit or a pause after the sign-in would otherwise keep Jest's worker alive.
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
