import type { Asked, Fault } from './control';
import { createPeople } from './records/people';
import type { Session } from './session';

/** Everything the mall knows, made anew at each reset. */
export function createState() {
  return {
    startedAt: Date.now(),
    csrf: crypto.randomUUID(),
    people: createPeople(),
    sessions: new Map<string, Session>(),
    asked: [] as Asked[],
    faults: [] as Fault[],
  };
}

export type MallState = ReturnType<typeof createState>;
