import { useApolloClient } from '@apollo/client/react'
import { DELETE_EMAIL } from '~/graphql/gql/src/users/mutation/deleteEmail'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { readProfile } from './readProfile'

/** Takes an address out of a text of addresses that are joined by commas. */
const withoutAddress = (text: string, address: string) =>
  text
    .split(',')
    .filter((part) => part !== address)
    .join(',')

export function useDeleteEmail({ userId }: { userId: number }) {
  const client = useApolloClient()
  const [deleteEmail, { loading, error }] = useMutationFunction(DELETE_EMAIL, (address: string) => {
    const variables = { input: { userId, email: address } }
    const profile = readProfile(client, userId)
    if (!profile) return { variables }
    const { __typename, id } = profile
    const email = profile.email ? withoutAddress(profile.email, address) : null
    const emails = profile.emails?.filter((entry) => entry.address !== address) ?? null
    return { variables, optimisticResponse: { deleteEmail: { __typename, id, email, emails } } }
  })
  return { deleteEmail, loading, error }
}
