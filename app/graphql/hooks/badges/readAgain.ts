import type { ApolloClient, OperationVariables, Reference, TypedDocumentNode } from '@apollo/client'
import type { DocumentNode } from 'graphql'
import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'
import { GET_BADGE_DETAILS } from '~/graphql/gql/src/badges/query/getBadgeDetails'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { settleInList } from '~/graphql/polyfill/settleInList'
import { readListIfGone, sendChange } from '~/graphql/polyfill/useChange'

// For changes that are answered without all that they change. Nobody waits for these: the change itself has been made.

const readAgain = (client: ApolloClient, query: DocumentNode, variables: OperationVariables = {}) =>
  void readAnew(client, { query, variables }).catch(() => {})

export const readBadgesAgain = (client: ApolloClient) => readAgain(client, GET_ALL_BADGES)
export const readBadgeAgain = (client: ApolloClient, badgeId: number) =>
  readAgain(client, GET_BADGE_DETAILS, { badgeId })
/** Also for pictures of members whose profile nobody has opened: they show badges, too. */
export const readHolderAgain = (client: ApolloClient, userId: number) =>
  readAgain(client, GET_MEMBER_PROFILE, { userId })

/** For when many may hold a badge now, or don't any more: one's own picture, and all profiles that were read before. */
export function readHoldersAgain(client: ApolloClient) {
  readAgain(client, GET_USER)
  client.cache.evict({ fieldName: 'getMemberProfile' })
}

/** Sends what is done with a badge. A colleague may have deleted it: a refused one is looked for in the list. */
export const sendBadgeChange = <Data, Variables extends OperationVariables>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
) => readListIfGone(sendChange(client, mutation, variables), () => readBadgesAgain(client))

type WrittenBadge = { __typename?: string; id: number; deleted?: boolean | null }

/** The list has a new badge, and no deleted one, even if it can't be read anew. */
function tellList({ cache }: ApolloClient, badge: WrittenBadge) {
  const id = cache.identify(badge)!
  cache.modify({ fields: { getAllBadges: (list: readonly Reference[]) => settleInList(list, id, !badge.deleted) } })
}

/** After a badge was written. Whom its rule fits now, only the server knows. */
export function readWrittenBadgeAgain(client: ApolloClient, badge: WrittenBadge) {
  tellList(client, badge)
  readBadgesAgain(client)
  readHoldersAgain(client)
}
