import type { ApolloCache, ApolloClient } from '@apollo/client'
import { mapValues } from 'es-toolkit'
import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { readProfile } from '~/graphql/hooks/user/mutations/readProfile'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { useChange } from '~/graphql/polyfill/useChange'

interface AwardChange {
  award: ShowHideBadgeInput
  /** What becomes of the award, wherever it is shown; at once if the holder's profile is loaded. */
  change: { showInProfile: boolean } | { deleted: boolean }
  /** Rejects where the server refuses. What it doesn't answer with is changed in the cache by `show`. */
  send: (client: ApolloClient, show: (cache: ApolloCache) => void) => Promise<unknown>
}

/** How a member holds a badge, if they do. */
export const findAward = (member: Pick<MemberProfile, 'badges'> | null | undefined, badgeId: number) =>
  member?.badges?.find(({ badge, deleted }) => badge?.id === badgeId && !deleted)

/** Changes how one member holds one badge. */
export const useAwardChange = ({ award: { badgeId, userId }, change, send }: AwardChange) =>
  useChange((client) => {
    const award = findAward(readProfile(client, userId), badgeId)
    const show = (cache: ApolloCache) =>
      void (award && cache.modify({ id: cache.identify(award), fields: mapValues(change, (value) => () => value) }))
    return changeInTurn(client.cache, `badges of ${userId}`, show, () => send(client, show))
  })
