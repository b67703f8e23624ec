import { decodeReferences } from 'kits/content/decodeReferences'

/** The editor takes what openers fill in as typed, so no reference of the stored title is left in it. */
export const titleOfReply = (title?: string | null) => `RE: ${decodeReferences(title ?? '')}`
