import type { ApolloCache, ApolloClient, TypedDocumentNode } from '@apollo/client'
import { mapValues } from 'es-toolkit'
import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { readProfile } from '~/graphql/hooks/user/mutations/readProfile'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { findShown } from '~/graphql/polyfill/findArrived'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readHolderAgain } from '../readAgain'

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

/**
 * Sets whether a badge stands on its holder's picture. It shows until it is clear what has come of it, however long the line is
 * down, and later changes of the same member's badges wait for that.
 */
export const useAwardSwitch = <Data>(
  mutation: TypedDocumentNode<Data, { input: ShowHideBadgeInput }>,
  { badgeId, userId }: ShowHideBadgeInput,
  showInProfile: boolean,
) =>
  useAwardChange({
    award: { badgeId, userId },
    change: { showInProfile },
    async send(client) {
      const question = { query: GET_MEMBER_PROFILE, variables: { userId } }
      const isDone = (member: MemberProfile) => !!findAward(member, badgeId)?.showInProfile === showInProfile
      try {
        await sendChange(client, mutation, { input: { badgeId, userId } })
      } catch (failure) {
        if (!(await findShown(client, question, failure, isDone))) throw failure
      } finally {
        readHolderAgain(client, userId) // after a refusal as well: a colleague may have taken the badge back
      }
    },
  })
