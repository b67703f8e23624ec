/** A member with several addresses has them in one text. */
export const firstEmailOf = (member?: { email?: string | null }) => (member?.email ?? '').split(',', 1)[0]!.trim()
