import { Phone, type PhoneOptions } from './Phone';

/** A walk on a phone, which must end where this is read. It answers what went wrong. */
export const createScenario =
  (leadsTo: string, go: (phone: Phone) => Promise<void>, as?: string, surroundings?: PhoneOptions) =>
  async (script: string): Promise<string[]> => {
    const phone = await Phone.start(script, as, surroundings);
    await go(phone);
    const text = phone.screen.text();
    await phone.end();
    return text.includes(leadsTo) ? [] : [`It ends without "${leadsTo}": ${text}`];
  };
