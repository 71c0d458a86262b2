import { Phone, type PhoneOptions } from './Phone';

/**
 * Creates a scenario: starts a phone, runs `go`, and checks that the screen then contains a text. It returns the
 * problems.
 */
export const createScenario =
  (expectedText: string, go: (phone: Phone) => Promise<void>, as?: string, options?: PhoneOptions) =>
  async (script: string): Promise<string[]> => {
    const phone = await Phone.start(script, as, options);
    await go(phone);
    const text = phone.screen.text();
    await phone.end();
    return text.includes(expectedText)
      ? []
      : [`Expected "${expectedText}" at the end, but the screen shows: ${text}`];
  };
