/*
 * Lets members search the profit centres and acknowledge posts, both under an email address that
 * has to be one of their own. `hasAddress` guards both resolvers, and accepted acknowledgements
 * are added to `data.acknowledgements`.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { type Acknowledgement, profitCenters } from '../../data/profitCenters.ts'
import { pageOf } from '../pageOf.ts'
import { findPost } from './postAccess.ts'

interface Wanted {
  input: { email: string; search?: string; pageSize?: number; cursor?: { page?: number } }
}

export const acknowledgements = ({ data }: TenantContext) => {
  // The address must match exactly, capitals included. An unknown member gives undefined, which
  // the callers treat as a refusal.
  const hasAddress = (userId: number, email: string) =>
    data.members.find(({ id }) => id === userId)?.emails.some(({ address }) => address === email)
  return {
    getWendrelProfitCenters({ input: { email, search = '', ...page } }: Wanted, { userId }: Caller) {
      if (!hasAddress(userId, email)) throw new GraphQLError('No profit centre goes with this address')
      const wanted = search.trim().toLowerCase()
      // Number and name are searched as one text, so "12", "north" and "12: no" all find "12:
      // North". An empty search finds everything.
      const found = profitCenters.filter(({ id, name }) => `${id}: ${name}`.toLowerCase().includes(wanted))
      const { entries, cursor } = pageOf(found, page)
      return { profitCenters: entries, cursor }
    },
    sendWendrelAcknowledgement({ input }: { input: Acknowledgement }, { userId }: Caller) {
      // The sender names a user in the input, which has to be the caller, so nobody acknowledges
      // for somebody else.
      if (input.userId !== userId || !hasAddress(userId, input.email))
        throw new GraphQLError('Members acknowledge posts in their own name')
      findPost(data, input.postId, userId)
      data.acknowledgements.push(input)
      return true
    },
  }
}
