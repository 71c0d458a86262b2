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
 * A fault in one line: 'GET /api/cart 500', or in place of the status `hang`, `300ms` (late, but right), `lost` (done, and
 * nobody hears of it), `null-values` or `null-parts` (right, but for many a null), `terse` (right, as `terse/` has it),
 * JSON or any other text as the body. In the path * stands for any text.
 */
export function parseFault(line: string): Fault {
  const [, method, path, response] = line.match(/^([A-Z]+) (\S+) (.+)$/s) ?? [];
  if (!response) throw new Error(`A fault looks like 'GET /api/cart 500', not '${line}'`);
  return { method, path, ...parseFaultResponse(response) };
}
