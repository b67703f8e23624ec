import type { ApolloCache, TypedDocumentNode } from '@apollo/client'
import type { EmailInput } from '~/graphql/gql/generated'
import { changeInTurn } from '~/graphql/polyfill/inTurn'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeEmails, EMAIL_CHANGES, type MemberEmails, readEmails } from './changeEmails'

type EmailAddress = NonNullable<MemberEmails['emails']>[number]

export interface EmailMark<Data> {
  document: TypedDocumentNode<Data, { input: EmailInput }>
  /** What becomes of each of the member's addresses. */
  mark: (entry: EmailAddress, isChosen: boolean) => EmailAddress
}

/** A mutation that marks one of a member's addresses; a loaded profile shows it at once. */
export const useEmailMark = <Data>({ document, mark }: EmailMark<Data>, userId: number) =>
  useChange((client, address: string) => {
    const show = (cache: ApolloCache) =>
      changeEmails(cache, userId, ({ emails }) => ({
        emails: emails?.map((entry) => mark(entry, entry.address === address)) ?? null,
      }))
    return changeInTurn(client.cache, EMAIL_CHANGES, show, () => {
      const held = readEmails(client.cache, userId)
      // The addresses stay the same ones, whichever of them the answer's text names.
      const keepText = (cache: ApolloCache) => held && changeEmails(cache, userId, () => ({ email: held.email }))
      return sendChange(client, document, { input: { userId, email: address } }, keepText)
    })
  })
