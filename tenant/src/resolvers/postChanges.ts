/*
 * Lets a reader put marks on a post or take them off again, be it their own like or a flag that
 * the whole post carries. The resolvers are made by `setOwn` and `setFlag`, which both go through
 * `change`: it finds the post, alters the stored record in place and answers with the post as the
 * caller reads it.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../context.ts'
import type { Post } from '../data/posts.ts'
import { maySee, postFor } from './postAccess.ts'

type PostArguments = { postId: number }
type Flag = 'featured' | 'archived' | 'prohibitComments'

export const postChanges = ({ data }: TenantContext) => {
  function find(postId: number, userId: number) {
    const post = data.posts.find(({ id }) => id === postId)
    // A post that the caller may not see gets the same message as one that doesn't exist, so the
    // answer doesn't tell them apart.
    if (!post || !maySee(data, post, userId)) throw new GraphQLError('No such post')
    return post
  }

  const change =
    (apply: (post: Post, userId: number) => void) =>
    ({ postId }: PostArguments, { userId }: Caller) => {
      const post = find(postId, userId)
      apply(post, userId)
      return postFor(data, post, userId)
    }
  const setFlag = (flag: Flag, value: boolean) => change((post) => void Object.assign(post, { [flag]: value }))
  const setOwn = (list: 'likedBy' | 'bookmarkedBy' | 'subscriberIds', value: boolean) =>
    change((post, userId) => {
      // The caller is taken out first either way, so liking twice leaves one entry: [4, 7] becomes
      // [7, 4] for user 4. A missing list counts as empty.
      const others = (post[list] ?? []).filter((id) => id !== userId)
      post[list] = value ? [...others, userId] : others
    })

  return {
    likePost: setOwn('likedBy', true),
    unlikePost: setOwn('likedBy', false),
    bookmarkPost: setOwn('bookmarkedBy', true),
    unBookmarkPost: setOwn('bookmarkedBy', false),
    subscribeToPost: setOwn('subscriberIds', true),
    unsubscribeFromPost: setOwn('subscriberIds', false),
    featurePost: setFlag('featured', true),
    unFeaturePost: setFlag('featured', false),
    archivePost: setFlag('archived', true),
    unArchivePost: setFlag('archived', false),
    enableComments: setFlag('prohibitComments', false),
    disableComments: setFlag('prohibitComments', true),
  }
}
