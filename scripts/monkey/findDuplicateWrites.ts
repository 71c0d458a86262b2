import type { Write } from './BadNetwork';

/** Endpoints where a repeated request would, for example, order or pay twice. */
const UNREPEATABLE =
  /quorvel\/order(\/o2o)?$|cart\/change$|withdrawal|integral\/create|order\/(refund|return)|api\/comment$|give-away|receive-by|api\/coupon\/|buyer\/invoice$|drawn|promotion\/buyer\/create|receiver-infos$|api\/feedback|certificates\/code|bank.*\/(add|create)/;

/** After this time, the user probably repeats the action on purpose. */
const DUPLICATE_WINDOW_MS = 5000;
const SHOWN_LENGTH = 160;

/**
 * Finds writes that were sent twice within a short time, or again after a lost response. In rare cases the second one
 * is correct, because the user has checked the result and started again. To find out, run the monkey with `--verbose`.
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
      const how = first.isLost ? '; the first response was lost' : '';
      return `${call.slice(0, SHOWN_LENGTH)} was sent again after ${Math.round(write.at - first.at)} ms${how}`;
    });
}
