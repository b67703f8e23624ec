/*
 * Lets administrators read and change two lists: the blacklist and the suppressed emails. Each
 * resolver is wrapped by forAdministrators. Blacklist entries are only marked as deleted, while
 * suppressed emails are really removed.
 */
import { GraphQLError } from 'graphql'
import type { TenantContext } from '../../context.ts'
import { administratorsOnly } from '../accountRights.ts'

/** Who is kept from writing to the tenant, and to whom it doesn't write any more. */
export const mailLists = ({ data }: TenantContext) => {
  const forAdministrators = administratorsOnly(data, 'team')
  return {
    getBlacklist: forAdministrators(() => data.blacklist),
    addToBlacklist: forAdministrators(({ text }: { text: string }) => {
      // Only an entry still in force blocks the text, so one that was removed can be added again
      // as a new entry.
      if (data.blacklist.some((entry) => entry.text === text && !entry.deleted))
        throw new GraphQLError(`"${text}" is on the list already`)
      const type = text.startsWith('@') ? 'domain' : 'email'
      // Counting on from the length gives unused ids only as long as entries are never taken out
      // of the array.
      const entry = { id: data.blacklist.length + 1, text, type, deleted: false }
      data.blacklist.push(entry)
      return entry
    }),
    removeFromBlacklist: forAdministrators(({ id }: { id: number }) => {
      const entry = data.blacklist.find((each) => each.id === id)
      if (!entry) throw new GraphQLError('There is no such entry')
      return Object.assign(entry, { deleted: true })
    }),

    getSuppressionEmailList: forAdministrators(() => data.suppressedEmails),
    deleteSuppressionEmailList: forAdministrators(({ input: { emailId } }: { input: { emailId: number } }) => {
      data.suppressedEmails = data.suppressedEmails.filter((entry) => entry.emailId !== emailId)
      return data.suppressedEmails
    }),
  }
}
