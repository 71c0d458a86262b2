import type { FullResult, Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/** Prints each failed test with its screenshot, and ends with the summary that CI reads. */
export default class CiReporter implements Reporter {
  private passed = 0;
  private failed = 0;
  /** How many tests were skipped, by reason. */
  private readonly skipped = new Map<string, number>();

  onTestEnd(test: TestCase, { status, errors, attachments, annotations }: TestResult) {
    if (status === 'skipped') {
      const { description = 'no reason given' } = annotations.find(({ type }) => type === 'skip') ?? {};
      this.skipped.set(description, (this.skipped.get(description) ?? 0) + 1);
      return;
    }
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
    for (const [reason, count] of this.skipped) console.log(`Skipped ${count} end-to-end tests: ${reason}.`);
    console.log(`\nTests: ${this.passed} passed, ${this.failed} failed`);
  }
}
