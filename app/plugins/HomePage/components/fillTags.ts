import { escape as escapeHtml } from 'es-toolkit/string'
import { firstEmailOf } from '~/_helpers/firstEmailOf'

interface Reader {
  displayName?: string | null
  email?: string | null
}

/** What a design can say of its reader: each tag stands in the stored page as itself. */
export const tags = { email: '{{email}}', displayName: '{{displayName}}' }

export const fillTags = (html: string, reader?: Reader) =>
  html
    .replaceAll(tags.email, () => escapeHtml(firstEmailOf(reader)))
    .replaceAll(tags.displayName, () => escapeHtml(reader?.displayName ?? ''))
