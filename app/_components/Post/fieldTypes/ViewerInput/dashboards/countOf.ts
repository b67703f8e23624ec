import type { ResponseFilter, ViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'

/** How many members a filter is about; nobody while nothing is known. */
export const countOf = (responseFilter: ResponseFilter, counts?: ViewerInputStats['counts']) =>
  (responseFilter === 'no_response' ? counts?.noResponse : counts?.requestedStatus) ?? 0
