const { relative } = require('node:path');
const { DefaultReporter } = require('@jest/reporters');

const failuresOf = ({ testFilePath, testResults, failureMessage }) => {
  const failed = testResults.filter(({ status }) => status === 'failed').map(({ fullName }) => fullName);
  // A file that doesn't load has no tests to name.
  const names = failed.length || !failureMessage ? failed : ['does not load'];
  return names.map((name) => `✗ ${relative('', testFilePath)}: ${name}`);
};

/** Prints what failed, and for somebody at work what was written to the console; ends with the plain line that CI reads. */
module.exports = class Reporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    const isAtWork = !process.env.CI && result.console;
    if (result.failureMessage || isAtWork) super.printTestFileHeader(path, config, result);
  }

  onRunComplete(_contexts, { numPassedTests, startTime, testResults }) {
    super.onRunComplete();
    const failures = testResults.flatMap(failuresOf);
    this.log(['', ...failures, `${((Date.now() - startTime) / 1000).toFixed(1)} s`].join('\n'));
    this.log(`Tests: ${numPassedTests} passed, ${failures.length} failed`);
  }
};
