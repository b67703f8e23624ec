/*
 * Reads the unreads of a post with the query and the context that `asWhole` has made of one
 * document.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { asWhole } from '~/graphql/client/wholeAnswerLink'
import type { GetPostUnreadsQuery } from '~/graphql/gql/generated'
import { GET_POST_UNREADS } from '~/graphql/gql/src/posts/query/getPostUnreads'

/**
 * Its fields are optional, so callers must expect them to be missing; being one object, it stays
 * the same between renders.
 */
const notAnswered: Partial<NonNullable<GetPostUnreadsQuery['getPostUnreads']>> = {}

/** There may be thousands. */
const whole = asWhole(GET_POST_UNREADS)

export const usePostUnreads = ({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(whole.query, { variables: { postId }, fetchPolicy, context: whole.context })
  return { loading, error, data: data?.getPostUnreads ?? notAnswered }
}
