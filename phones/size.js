/** A common phone, with a notch. */
exports.SIZE = { width: 390, height: 844, scale: 3, fontScale: 1 };
exports.INSETS = { top: 47, right: 0, bottom: 34, left: 0 };
