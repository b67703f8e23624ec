/*
 * Creates an account in such a way that a lost answer doesn't lead to a second one: `createOnce`
 * gets a reader for all pages of the list and a test by name to find what was made.
 */
import type { CreateAWSMiniAppAccountInput } from '~/graphql/gql/generated'
import { CREATE_AWS_MINI_APP_ACCOUNT } from '~/graphql/gql/src/miniApps/mutation/createAWSMiniAppAccount'
import { GET_MINI_APP_ACCOUNTS } from '~/graphql/gql/src/miniApps/query/getMiniAppAccounts'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readShown, useCreateOnce } from '~/graphql/polyfill/useCreateOnce'
import { useKeptAsMade } from '~/graphql/polyfill/useKeptAsMade'
import { readAllPages } from '~/graphql/polyfill/usePagedQuery'

/** Connects an account, and resolves with its id as the list has it, which is read again meanwhile. */
export function useCreateAWSMiniAppAccount() {
  const keepAsMade = useKeptAsMade()
  const createOnce = useCreateOnce(
    (client, _: CreateAWSMiniAppAccountInput) => readAllPages(client, GET_MINI_APP_ACCOUNTS, {}, 'accounts'),
    ({ name }, sent) => name === sent.name,
    readShown('GetMiniAppAccounts'),
  )
  const [createAccount, state] = useChange(async (client, input: CreateAWSMiniAppAccountInput) => {
    // The server answers with the bare id; wrapped, it has the shape of a record from the list, so
    // `id` can be taken from either.
    const create = async () => ({ id: await sendChange(client, CREATE_AWS_MINI_APP_ACCOUNT, { input }) })
    const { id } = await createOnce(input, create, keepAsMade)
    // Not awaited, and a failure is swallowed: the account exists by then, whatever becomes of the
    // list.
    client.refetchQueries({ include: [GET_MINI_APP_ACCOUNTS] }).catch(() => {}) // the list tells
    return id
  })
  return { createAccount, ...state }
}
