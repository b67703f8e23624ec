import type { TypedDocumentNode, Unmasked } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import type { EmailInput, MakeEmailPrimaryMutation } from '~/graphql/gql/generated'
import { useMutationFunction } from '~/graphql/polyfill/useMutationFunction'
import { readProfile } from './readProfile'

type MemberEmails = NonNullable<MakeEmailPrimaryMutation['makeEmailPrimary']>
type EmailAddress = NonNullable<MemberEmails['emails']>[number]

interface EmailMark<Data> {
  userId: number
  /** What becomes of each of the member's addresses. */
  mark: (entry: EmailAddress, isChosen: boolean) => EmailAddress
  toAnswer: (member: MemberEmails) => Unmasked<Data>
}

/** A mutation that marks one of a member's addresses; a loaded profile shows it at once. */
export function useEmailMark<Data>(
  document: TypedDocumentNode<Data, { input: EmailInput }>,
  { userId, mark, toAnswer }: EmailMark<NoInfer<Data>>,
) {
  const client = useApolloClient()
  return useMutationFunction(document, (address: string) => {
    const variables = { input: { userId, email: address } }
    const profile = readProfile(client, userId)
    if (!profile) return { variables }
    const { __typename, id, email } = profile
    const emails = profile.emails?.map((entry) => mark(entry, entry.address === address)) ?? null
    return {
      variables,
      optimisticResponse: toAnswer({ __typename, id, email, emails }),
      // The addresses stay the same ones, whichever of them the answer's text names.
      update: (cache) => void cache.modify({ id: cache.identify(profile), fields: { email: () => email } }),
    }
  })
}
