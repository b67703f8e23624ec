import type { TypedDocumentNode, Unmasked } from '@apollo/client'
import { useApolloClient, useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { EmailInput, MakeEmailPrimaryMutation } from '~/graphql/gql/generated'
import { readProfile } from './readProfile'

type MemberEmails = NonNullable<MakeEmailPrimaryMutation['makeEmailPrimary']>
type EmailAddress = NonNullable<MemberEmails['emails']>[number]

export interface EmailMark<Data> {
  document: TypedDocumentNode<Data, { input: EmailInput }>
  /** What becomes of each of the member's addresses. */
  mark: (entry: EmailAddress, isChosen: boolean) => EmailAddress
  toAnswer: (member: MemberEmails) => Unmasked<Data>
}

/** A mutation that marks one of a member's addresses; a loaded profile shows it at once. */
export function useEmailMark<Data>({ document, mark, toAnswer }: EmailMark<Data>, userId: number) {
  const client = useApolloClient()
  const [mutate, state] = useMutation(document)
  const markEmail = useCallback(
    (address: string) => {
      const variables = { input: { userId, email: address } }
      const profile = readProfile(client, userId)
      if (!profile) return mutate({ variables })
      const { __typename, id, email } = profile
      const emails = profile.emails?.map((entry) => mark(entry, entry.address === address)) ?? null
      return mutate({
        variables,
        optimisticResponse: toAnswer({ __typename, id, email, emails }),
        // The addresses stay the same ones, whichever of them the answer's text names.
        update: (cache) => void cache.modify({ id: cache.identify(profile), fields: { email: () => email } }),
      })
    },
    [mutate, client, userId, mark, toAnswer],
  )
  return [markEmail, state] as const
}
