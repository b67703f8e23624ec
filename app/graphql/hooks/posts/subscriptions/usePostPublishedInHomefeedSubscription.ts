/*
 * Hands on the flag and `reloads` for new posts in the home feed, a subscription without
 * variables.
 */
import { POST_PUBLISHED_IN_HOMEFEED } from '~/graphql/gql/src/posts/subscription/postPublishedInHomefeed'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'

export function usePostPublishedInHomefeedSubscription() {
  const { isRaised, reloads } = useFlagSubscription(POST_PUBLISHED_IN_HOMEFEED, {})
  return { homefeedHasNewPost: isRaised, reloads }
}
