import type { ApolloCache } from '@apollo/client'
import { DELETE_EMAIL } from '~/graphql/gql/src/users/mutation/deleteEmail'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeEmails, EMAIL_CHANGES } from './changeEmails'

/** Takes an address out of a text of addresses that are joined by commas. */
const withoutAddress = (text: string, address: string) =>
  text
    .split(',')
    .filter((part) => part !== address)
    .join(',')

export function useDeleteEmail({ userId }: { userId: number }) {
  const [deleteEmail, state] = useChange((client, address: string) => {
    const show = (cache: ApolloCache) =>
      changeEmails(cache, userId, ({ email, emails }) => ({
        email: email ? withoutAddress(email, address) : null,
        emails: emails?.filter((entry) => entry.address !== address) ?? null,
      }))
    return changeInTurn(client.cache, EMAIL_CHANGES, show, () =>
      sendChange(client, DELETE_EMAIL, { input: { userId, email: address } }),
    )
  })
  return { deleteEmail, ...state }
}
