import type { ResponseFilter, ViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'

/** How many members a filter is about; nobody while nothing is known. */
export const countOf = (responseFilter: ResponseFilter, { counts }: Partial<ViewerInputStats> = {}) =>
  (responseFilter === 'no_response' ? counts?.noResponse : counts?.requestedStatus) ?? 0
