import { uniq } from 'es-toolkit'

/** The unique ids that a post bears. Its field holds them as one text, with "," between them. */
export const readAltPostIds = (text: unknown) => uniq(`${text ?? ''}`.split(',').map((id) => id.trim())).filter(Boolean)
