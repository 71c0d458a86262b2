import type { FullResult, Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/** Prints what failed, with its picture, and ends with the plain line that CI reads. */
export default class JourneyReporter implements Reporter {
  private passed = 0;
  private failed = 0;

  onTestEnd(test: TestCase, { status, errors, attachments }: TestResult) {
    if (status === 'skipped') return;
    if (status === test.expectedStatus) {
      this.passed += 1;
      return;
    }
    this.failed += 1;
    console.log(`✗ ${test.title} (${test.location.file}:${test.location.line})`);
    for (const { message, snippet } of errors) console.log([message, snippet].filter(Boolean).join('\n'));
    for (const { path } of attachments) if (path) console.log(path);
  }

  onError({ message, snippet }: { message?: string; snippet?: string }) {
    this.failed += 1;
    console.log([message, snippet].filter(Boolean).join('\n'));
  }

  onEnd({ status }: FullResult) {
    if (status !== 'passed' && this.failed === 0) this.failed = 1;
    console.log(`\nTests: ${this.passed} passed, ${this.failed} failed`);
  }
}
