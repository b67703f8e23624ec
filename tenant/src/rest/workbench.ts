/*
 * Reads and changes one text that belongs to the whole tenant, for anyone signed in. Both routes
 * answer with the text as it then stands.
 */
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import type { Route } from './routes.ts'

/** The text that members share on the workbench. It is kept exactly as it was sent. */
export const workbench = ({ data }: TenantContext): Route[] => {
  const path = /^\/workbench\/text\.json$/
  return [
    {
      method: 'GET',
      path,
      answer: ({ res, userId }) =>
        userId ? json(res, data.workbenchText) : json(res, { error: 'Not signed in' }, 401),
    },
    {
      method: 'PUT',
      path,
      answer({ res, body: { body, attachments }, userId }) {
        if (!userId) return json(res, { error: 'Not signed in' }, 401)
        // Body and attachments change independently: one that is absent or of another type leaves
        // the stored one alone, while an empty text or list does replace it.
        if (typeof body === 'string') data.workbenchText.body = body
        if (Array.isArray(attachments)) data.workbenchText.attachments = attachments
        json(res, data.workbenchText)
      },
    },
  ]
}
