/** Entries of an item's menu: `ADMIN` ones are shown to room administrators only. */
export const AccessLevel = { ADMIN: 'admin', ALL: 'all' } as const
export type AccessLevel = (typeof AccessLevel)[keyof typeof AccessLevel]
