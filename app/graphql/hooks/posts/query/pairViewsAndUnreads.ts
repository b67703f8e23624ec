import type { ErrorLike } from '@apollo/client'
import type { GetPostUnreadsQuery, GetPostViewsQuery } from '~/graphql/gql/generated'

interface Read<Data> {
  loading: boolean
  error?: ErrorLike
  data?: Partial<NonNullable<Data>>
}

/** Who has read something and who has not, as one answer. */
export const pairViewsAndUnreads = (
  views: Read<GetPostViewsQuery['getPostViews']>,
  unreads: Read<GetPostUnreadsQuery['getPostUnreads']>,
) => ({
  loading: views.loading || unreads.loading,
  readError: views.error ?? unreads.error,
  data: {
    totalViews: views.data?.total,
    views: views.data?.views ?? [],
    totalUnreads: unreads.data?.total,
    unreads: unreads.data?.unreads ?? [],
  },
})
