import type { Data } from '../data/data.ts'

/** Whoever a typed or pasted text means, which may be a name or an address. */
export const memberCalled = ({ members }: Data, text: string) =>
  members.find(({ displayName, username, email }) =>
    [displayName, username, ...email.split(',')].some((name) => name.toLowerCase() === text.trim().toLowerCase()),
  )
