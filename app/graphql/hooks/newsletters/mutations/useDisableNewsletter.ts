import { DISABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/disableNewsletter'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useDisableNewsletter({ newsletterId }: { newsletterId: number }) {
  const [disableNewsletter, state] = useChange((client) => sendChange(client, DISABLE_NEWSLETTER, { newsletterId }))
  return { disableNewsletter, ...state }
}
