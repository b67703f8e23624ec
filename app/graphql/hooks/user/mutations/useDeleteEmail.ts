import type { ApolloCache } from '@apollo/client'
import { DELETE_EMAIL } from '~/graphql/gql/src/users/mutation/deleteEmail'
import { deleteOnce } from '~/graphql/polyfill/deleteOnce'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeEmails, EMAIL_CHANGES } from './changeEmails'
import { readProfileAnew } from './readProfile'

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
    const find = async () => {
      const { emails } = await readProfileAnew(client, userId)
      return emails?.find((entry) => entry.address === address)
    }
    return changeInTurn(client.cache, EMAIL_CHANGES, show, () =>
      deleteOnce(client, `address ${address} of ${userId}`, {
        send: () => sendChange(client, DELETE_EMAIL, { input: { userId, email: address } }),
        find,
        onGone: () => show(client.cache),
      }),
    )
  })
  return { deleteEmail, ...state }
}
