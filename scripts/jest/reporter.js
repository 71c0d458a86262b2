const { relative } = require('node:path');
const { DefaultReporter } = require('@jest/reporters');

const failuresOf = ({ testFilePath, testResults, failureMessage }) => {
  const failed = testResults.filter(({ status }) => status === 'failed').map(({ fullName }) => fullName);
  // If a file fails to load, it has no test results.
  const names = failed.length || !failureMessage ? failed : ['failed to load'];
  return names.map((name) => `✗ ${relative('', testFilePath)}: ${name}`);
};

/**
 * Prints the failed tests and the total, in the form that `scripts/steps.ts` reads. Outside of CI, it also prints the
 * console output of the tests.
 */
module.exports = class Reporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    const hasConsoleOutput = !process.env.CI && result.console;
    if (result.failureMessage || hasConsoleOutput) super.printTestFileHeader(path, config, result);
  }

  onRunComplete(_contexts, { numPassedTests, startTime, testResults }) {
    super.onRunComplete();
    const failures = testResults.flatMap(failuresOf);
    this.log(['', ...failures, `${((Date.now() - startTime) / 1000).toFixed(1)} s`].join('\n'));
    this.log(`Tests: ${numPassedTests} passed, ${failures.length} failed`);
  }
};
