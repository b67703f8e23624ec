import type { CreateNewsletterInput } from '~/graphql/gql/generated'
import { CREATE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/createNewsletter'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { readListsAgain } from './readListsAgain'
import { useNewsletterInput } from './useNewsletterInput'

export function useCreateNewsletter() {
  const toInput = useNewsletterInput()
  const [createNewsletter, state] = useChange(async (client, newsletter: CreateNewsletterInput) => {
    const created = await sendChange(client, CREATE_NEWSLETTER, { input: toInput(newsletter) })
    readListsAgain(client)
    return created
  })
  return { createNewsletter, ...state }
}
