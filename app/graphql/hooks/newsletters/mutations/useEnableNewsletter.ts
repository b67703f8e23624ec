/*
 * Switches one newsletter on. The status in the answer decides: `active` alone meets the condition
 * given to `answered`, so an answer without an error is not enough.
 */
import { ENABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/enableNewsletter'
import { answered, useChange } from '~/graphql/polyfill/useChange'

/** Rejects when the newsletter still isn't sent. */
export function useEnableNewsletter({ newsletterId }: { newsletterId: number }) {
  const [enableNewsletter, state] = useChange((client) =>
    answered(
      client.mutate({ mutation: ENABLE_NEWSLETTER, variables: { newsletterId } }),
      ({ status }) => status === 'active',
    ),
  )
  return { enableNewsletter, ...state }
}
