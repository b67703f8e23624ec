/*
 * Switches one newsletter off. The status in the answer decides: anything but `active` meets the
 * condition given to `answered`, even a status that is unknown here.
 */
import { DISABLE_NEWSLETTER } from '~/graphql/gql/src/newsletters/mutation/disableNewsletter'
import { answered, useChange } from '~/graphql/polyfill/useChange'

/** Rejects when the newsletter is still being sent. */
export function useDisableNewsletter({ newsletterId }: { newsletterId: number }) {
  const [disableNewsletter, state] = useChange((client) =>
    answered(
      client.mutate({ mutation: DISABLE_NEWSLETTER, variables: { newsletterId } }),
      ({ status }) => status !== 'active',
    ),
  )
  return { disableNewsletter, ...state }
}
