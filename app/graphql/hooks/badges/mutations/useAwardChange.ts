import type { ApolloCache, ApolloClient, TypedDocumentNode } from '@apollo/client'
import { mapValues } from 'es-toolkit'
import type { ShowHideBadgeInput } from '~/graphql/gql/generated'
import { readProfile } from '~/graphql/hooks/user/mutations/readProfile'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

interface AwardChange<Data> {
  mutation: TypedDocumentNode<Data, { input: ShowHideBadgeInput }>
  input: ShowHideBadgeInput
  /** What becomes of the award, wherever it is shown; at once if the holder's profile is loaded. */
  change: { showInProfile: boolean } | { deleted: boolean }
  /** After a refusal as well: a colleague may have taken the badge back. */
  readAgain: (client: ApolloClient) => void
}

/** Changes how one member holds one badge. */
export const useAwardChange = <Data>({ mutation, input, change, readAgain }: AwardChange<Data>) =>
  useChange(async (client) => {
    const { badgeId, userId } = input
    const award = readProfile(client, userId)?.badges?.find(({ badge }) => badge?.id === badgeId)
    const show = (cache: ApolloCache) =>
      void (award && cache.modify({ id: cache.identify(award), fields: mapValues(change, (value) => () => value) }))
    const send = () => sendChange(client, mutation, { input })
    return changeInTurn(client.cache, `badges of ${userId}`, show, send).finally(() => readAgain(client))
  })
