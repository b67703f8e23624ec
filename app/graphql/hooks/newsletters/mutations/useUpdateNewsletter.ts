/*
 * Changes the newsletter whose id the hook was given. The answer goes through `tellLists`, which
 * moves it between the cached room lists, so the promise settles with the cache's copy and not the
 * raw answer.
 */
import type { CreateNewsletterInput } from '~/graphql/gql/generated'
import { UPDATE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/updateNewsletter'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { tellLists } from './tellLists'
import { useNewsletterInput } from './useNewsletterInput'

export function useUpdateNewsletter({ newsletterId }: { newsletterId: number }) {
  const toInput = useNewsletterInput()
  const [updateNewsletter, state] = useChange(async (client, newsletter: CreateNewsletterInput) =>
    tellLists(client, await sendChange(client, UPDATE_NEWSLETTER, { input: { newsletterId, ...toInput(newsletter) } })),
  )
  return { updateNewsletter, ...state }
}
