import { ENABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/enableNewsletter'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

export function useEnableNewsletter({ newsletterId }: { newsletterId: number }) {
  const [enableNewsletter, state] = useChange((client) => sendChange(client, ENABLE_NEWSLETTER, { newsletterId }))
  return { enableNewsletter, ...state }
}
