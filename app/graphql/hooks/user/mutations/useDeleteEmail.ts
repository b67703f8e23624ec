import { useApolloClient, useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import { DELETE_EMAIL } from '~/graphql/gql/src/users/mutation/deleteEmail'
import { readProfile } from './readProfile'

/** Takes an address out of a text of addresses that are joined by commas. */
const withoutAddress = (text: string, address: string) =>
  text
    .split(',')
    .filter((part) => part !== address)
    .join(',')

export function useDeleteEmail({ userId }: { userId: number }) {
  const client = useApolloClient()
  const [mutate, { loading, error }] = useMutation(DELETE_EMAIL)
  const deleteEmail = useCallback(
    (address: string) => {
      const variables = { input: { userId, email: address } }
      const profile = readProfile(client, userId)
      if (!profile) return mutate({ variables })
      const { __typename, id } = profile
      const email = profile.email ? withoutAddress(profile.email, address) : null
      const emails = profile.emails?.filter((entry) => entry.address !== address) ?? null
      return mutate({ variables, optimisticResponse: { deleteEmail: { __typename, id, email, emails } } })
    },
    [mutate, client, userId],
  )
  return { deleteEmail, loading, error }
}
