import type { ApolloCache, ApolloClient } from '@apollo/client'
import { isEmptyObject, mapValues } from 'es-toolkit'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { readWholePost } from '~/graphql/hooks/posts/query/readWholePost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { findShown } from '~/graphql/polyfill/findArrived'
import { betweenTurns, inTurn } from '~/graphql/polyfill/inTurn'
import { shownWhile } from '~/graphql/polyfill/useChange'

/** What will be different in the post; an empty record where that is so already. */
export type PostChange = (post: PostDetails) => Partial<PostDetails>

/** For a post that a switch turns on or off. */
export const turn =
  (field: 'subscribed' | 'prohibitComments', value: boolean): PostChange =>
  (post) =>
    !!post[field] === value ? {} : { [field]: value }

const turnsOf = (postId: number) => `changes of post ${postId}`

/** For changes that are answered with the whole post: of two under way, the older answer would take the other change away. */
export const inTurnOf = <Result>(postId: number, send: () => Promise<Result>) => inTurn(turnsOf(postId), send)

/**
 * For what others have changed meanwhile: the answer to a change that is under way may be older, and would take it away
 * again.
 */
export const afterChangesOf = <Answer>(postId: number, read: () => Promise<Answer>) =>
  betweenTurns(turnsOf(postId), read)

/** The post, where the server has the change and only its answer got lost. */
export type FindOut = (failure: unknown) => Promise<PostDetails | undefined>

/**
 * Changes a post that has been read. It shows until it is clear what has come of it, however long the line is down, and
 * later changes of the same post wait for that: the last one is to hold. Resolves to nothing when the member signs out
 * meanwhile.
 */
export function changePost<Result>(
  client: ApolloClient,
  postId: number,
  change: PostChange,
  send: (findOut: FindOut) => Promise<Result>,
) {
  const question = { query: GET_POST, variables: { postId } }
  const isDone = (post: PostDetails | null | undefined) => !!post && isEmptyObject(change(post))
  const show = (cache: ApolloCache) => {
    const post = cache.readQuery(question)?.getPost
    if (post) cache.modify({ id: cache.identify(post), fields: mapValues(change(post), (value) => () => value) })
  }
  const wasDone = isDone(readWholePost(client, postId))
  // A post that looked so before doesn't tell whether anything was sent.
  const findOut: FindOut = async (failure) => (wasDone ? undefined : findShown(client, question, failure, isDone))
  return shownWhile(client.cache, show, () => inTurnOf(postId, () => send(findOut)))
}
