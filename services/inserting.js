const { CodeGenerator } = require('expo/config-plugins');

/**
 * A change of a native project's file: these lines stand before the first one that fits `anchor`, once however often it
 * is made. Without such a line the project isn't made.
 */
module.exports = (tag, anchor, lines, comment = '//') => (change) => {
  const src = change.modResults.contents;
  change.modResults.contents = CodeGenerator.mergeContents({ tag, src, newSrc: lines.join('\n'), anchor, offset: 0, comment }).contents;
  return change;
};
