import type { Write } from './BadNetwork';

/** What must not be done twice for one wish. Whoever agrees on a final payment again changes nothing. */
const UNREPEATABLE =
  /quorvel\/order(\/o2o)?$|cart\/change$|withdrawal|integral\/create|order\/(refund|return)|api\/comment$|give-away|receive-by|api\/coupon\/|buyer\/invoice$|drawn|promotion\/buyer\/create|receiver-infos$|api\/feedback|certificates\/code|bank.*\/(add|create)/;

/** Who wants a thing twice takes longer. */
const DUPLICATE_WINDOW_MS = 5000;
const SHOWN_LENGTH = 160;

/**
 * The same write, done once more at once, or after an answer that never came. That names, rarely, also somebody who has
 * looked meanwhile, found nothing and begun anew: `--road` tells.
 */
export function findDuplicateWrites(writes: Write[]): string[] {
  const previous = new Map<string, Write>();
  return writes
    .filter(({ path, status }) => status < 300 && UNREPEATABLE.test(path.split('?')[0]))
    .flatMap((write) => {
      const call = `${write.method} ${write.path} ${write.body}`;
      const first = previous.get(call);
      previous.set(call, write);
      if (!first || (!first.isLost && write.at - first.at > DUPLICATE_WINDOW_MS)) return [];
      const how = first.isLost ? ', the first without an answer' : '';
      return `${call.slice(0, SHOWN_LENGTH)} was done again after ${Math.round(write.at - first.at)} ms${how}`;
    });
}
