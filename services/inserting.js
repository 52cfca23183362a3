const { CodeGenerator } = require('expo/config-plugins');

/**
 * Inserts lines into a file of a native project, before the first line that matches `anchor`. Running it again doesn't insert
 * them twice. If no line matches, it throws an error.
 */
module.exports =
  (tag, anchor, lines, comment = '//') =>
  (change) => {
    const src = change.modResults.contents;
    change.modResults.contents = CodeGenerator.mergeContents({ tag, src, newSrc: lines.join('\n'), anchor, offset: 0, comment }).contents;
    return change;
  };
