/** Params of a shared link that identify the user who shared it. */
export const sharedLink = { shareId: 'text', action: 'text', date: 'text', isCsd: 'text' } as const;
