import { GraphQLError } from 'graphql'
import type { Data } from '../../data/data.ts'
import type { MiniAppAccount, MiniAppRight } from '../../data/miniApps.ts'
import { findMember, isAtLeast } from '../accountRights.ts'

/** The level alone counts here, whatever else the right is bound to. */
const isAllowed = (data: Data, userId: number, { value }: MiniAppRight) =>
  value === 'all' || isAtLeast(findMember(data, userId), value as 'super' | 'app' | 'team')

export const seesAccount = (data: Data, userId: number, { manageAccount, manageApps }: MiniAppAccount) =>
  isAllowed(data, userId, manageAccount) || isAllowed(data, userId, manageApps)

/** An account, for those who look after its apps. */
export function findAccount(data: Data, userId: number, accountId: number) {
  const account = data.miniAppAccounts.find(({ id }) => id === accountId)
  if (!account || !isAllowed(data, userId, account.manageApps))
    throw new GraphQLError('You don’t look after the apps of this account')
  return account
}

export function findMiniApp(data: Data, userId: number, accountId: number, miniAppId: number) {
  const account = findAccount(data, userId, accountId)
  const app = data.miniApps.find((each) => each.accountId === account.id && each.id === miniAppId)
  if (!app) throw new GraphQLError('There is no such mini app')
  return app
}
