/** What a shared link tells of its sharer. */
export const sharedLink = { shareId: 'text', action: 'text', date: 'text', isCsd: 'text' } as const;
