import type { CreateNewsletterInput } from '~/graphql/gql/generated'
import { CREATE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/createNewsletter'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellLists } from './tellLists'
import { useNewsletterInput } from './useNewsletterInput'

export function useCreateNewsletter() {
  const toInput = useNewsletterInput()
  const [createNewsletter, state] = useChange(async (client, newsletter: CreateNewsletterInput) =>
    tellLists(client, await sendChange(client, CREATE_NEWSLETTER, { input: toInput(newsletter) })),
  )
  return { createNewsletter, ...state }
}
