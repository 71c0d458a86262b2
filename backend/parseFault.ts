import { isResponseVariant } from './responseVariants';
import type { Fault } from './testControls';

const HANG_MS = 60_000;

function parseFaultResponse(text: string): Omit<Fault, 'path'> {
  if (text === 'hang') return { delay: HANG_MS, status: 504 };
  if (isResponseVariant(text)) return { variant: text };
  if (text === 'lost') return { isResponseLost: true };
  if (/^\d+ms$/.test(text)) return { delay: Number.parseInt(text, 10) };
  if (/^\d{3}$/.test(text)) return { status: Number(text) };
  try {
    return { body: JSON.parse(text) };
  } catch {
    return { body: text };
  }
}

/**
 * Parses a fault such as 'GET /api/cart 500'. `*` in the path matches any text. Instead of the status: `hang` (no
 * response for a minute), `300ms` (a delayed response), `lost` (the request is executed, but its response is lost),
 * `null-values`, `null-parts` or `terse` (a valid response in another form, see `responseVariants.ts`), or a response
 * body.
 */
export function parseFault(line: string): Fault {
  const [, method, path, response] = line.match(/^([A-Z]+) (\S+) (.+)$/s) ?? [];
  if (!response) throw new Error(`Invalid fault '${line}'. Write it like 'GET /api/cart 500'`);
  return { method, path, ...parseFaultResponse(response) };
}
