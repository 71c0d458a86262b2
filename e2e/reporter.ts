import type { FullResult, Reporter, TestCase, TestResult } from '@playwright/test/reporter';

/** Prints what failed, with its picture, and ends with the plain line that CI reads. */
export default class CiReporter implements Reporter {
  private passed = 0;
  private failed = 0;
  /** How many journeys couldn't run here, and why. */
  private readonly leftOut = new Map<string, number>();

  onTestEnd(test: TestCase, { status, errors, attachments, annotations }: TestResult) {
    if (status === 'skipped') {
      const { description = 'no reason given' } = annotations.find(({ type }) => type === 'skip') ?? {};
      this.leftOut.set(description, (this.leftOut.get(description) ?? 0) + 1);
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
    for (const [reason, journeys] of this.leftOut)
      console.log(`Left out ${journeys} of the journeys: ${reason}.`);
    console.log(`\nTests: ${this.passed} passed, ${this.failed} failed`);
  }
}
