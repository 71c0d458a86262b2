const { DefaultReporter } = require('@jest/reporters');

/** Prints what failed or wrote to the console, and ends with the plain line that CI reads. */
module.exports = class Reporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    if (result.failureMessage || result.console) super.printTestFileHeader(path, config, result);
  }

  onRunComplete(_contexts, results) {
    super.onRunComplete();
    const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites, startTime } = results;
    this.log(`\n${((Date.now() - startTime) / 1000).toFixed(1)} s`);
    // A file that doesn't load counts as a failed test.
    this.log(`Tests: ${numPassedTests} passed, ${numFailedTests + numRuntimeErrorTestSuites} failed`);
  }
};
