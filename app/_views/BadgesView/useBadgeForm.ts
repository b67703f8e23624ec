/*
 * Ties the record form to the server for one badge. `useRecordForm` gets the values to start from,
 * a way to read them anew and a way to save them. Whether a badge was passed decides between
 * updating and creating.
 */
import { useApolloClient } from '@apollo/client/react'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { GET_BADGE_DETAILS } from '~/graphql/gql/src/badges/query/getBadgeDetails'
import { useCreateBadge, useUpdateBadge } from '~/graphql/hooks/badges'
import { readBadgesAgain } from '~/graphql/hooks/badges/readAgain'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { readListIfGone } from '~/graphql/polyfill/useChange'
import { type Badge, badgeRules, newBadge, toBadgeValues } from './badgeValues'

/** A badge while it is written; a new one has none yet. */
export function useBadgeForm(badge?: Badge) {
  // 0 stands for a badge not yet made. It gives the form its name, `badge 0`, and isn't sent as an
  // update, since `save` then creates.
  const badgeId = badge?.id ?? 0
  const client = useApolloClient()
  const { createBadge } = useCreateBadge()
  const { updateBadge } = useUpdateBadge({ badgeId })
  return useRecordForm({
    name: `badge ${badgeId}`,
    empty: newBadge,
    held: badge && toBadgeValues(badge),
    rules: badgeRules,
    read:
      badge &&
      (async () => {
        const read = readAnew(client, { query: GET_BADGE_DETAILS, variables: { badgeId } })
        // Is also given the way to read the list again, for a badge that turns out to be gone.
        const now = await readListIfGone(
          read.then(({ data }) => data?.getBadgeDetails),
          () => readBadgesAgain(client),
        )
        // Without a badge the empty answer is passed on as it is, not turned into blank values.
        return now && toBadgeValues(now)
      }),
    // An answer of null becomes false, which tells the form that nothing was saved.
    save: async (values) => !!(await (badge ? updateBadge(values) : createBadge(values))),
  })
}
