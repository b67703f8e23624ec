/*
 * Reads the unreads of a comment with the query and the context that `asWhole` has made of one
 * document.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { asWhole } from '~/graphql/client/wholeAnswerLink'
import { GET_COMMENT_UNREADS } from '~/graphql/gql/src/posts/query/getCommentUnreads'

/**
 * One object for all renders, so an effect or memo that depends on it does not run again while no
 * answer is there.
 */
const notAnswered = { total: 0, unreads: [] }

/** There may be thousands. */
const whole = asWhole(GET_COMMENT_UNREADS)

export const useCommentUnreads = ({ commentId }: { commentId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(whole.query, {
    variables: { commentId },
    fetchPolicy,
    context: whole.context,
  })
  return { loading, error, data: data?.getCommentUnreads ?? notAnswered }
}
