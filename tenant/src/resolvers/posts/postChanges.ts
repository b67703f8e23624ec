/*
 * Makes the resolvers that switch something on a post on or off. setFlag changes what all readers
 * share, so it asks for a right and tells the readers; setOwn changes only the caller's entry in a
 * list of member ids and needs no more than access to the post. Both return the post as the caller
 * now sees it.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { tellReaders } from '../postWriting/publication.ts'
import { notify } from './notify.ts'
import { findPost, postFor } from './postAccess.ts'
import { mayEdit, mayFeature } from './postRights.ts'

type PostArguments = { postId: number }

export const postChanges = (tenant: TenantContext) => {
  const { data } = tenant

  /** What a post is for all its readers. */
  const setFlag =
    (flag: 'featured' | 'archived' | 'prohibitComments', value: boolean, isAllowed = mayEdit) =>
    ({ postId }: PostArguments, { userId }: Caller) => {
      const post = findPost(data, postId, userId)
      // findPost only settles who may read, so the right to change needs this check of its own.
      if (!isAllowed(data, post, userId)) throw new GraphQLError('You may not change this post')
      post[flag] = value
      tellReaders(tenant, post, userId)
      return postFor(data, post, userId)
    }
  /** What it is for the member alone. */
  const setOwn =
    (list: 'likedBy' | 'bookmarkedBy' | 'subscriberIds', value: boolean) =>
    ({ postId }: PostArguments, { userId }: Caller) => {
      const post = findPost(data, postId, userId)
      // Removing the member before adding them again keeps the list free of duplicates, however
      // often the call is repeated. A missing list counts as empty.
      const others = (post[list] ?? []).filter((id) => id !== userId)
      post[list] = value ? [...others, userId] : others
      if (list === 'likedBy' && value) notify(tenant, post, userId, { like: [post.userId] })
      return postFor(data, post, userId)
    }

  return {
    likePost: setOwn('likedBy', true),
    unlikePost: setOwn('likedBy', false),
    bookmarkPost: setOwn('bookmarkedBy', true),
    unBookmarkPost: setOwn('bookmarkedBy', false),
    subscribeToPost: setOwn('subscriberIds', true),
    unsubscribeFromPost: setOwn('subscriberIds', false),
    featurePost: setFlag('featured', true, mayFeature),
    unFeaturePost: setFlag('featured', false, mayFeature),
    archivePost: setFlag('archived', true),
    unArchivePost: setFlag('archived', false),
    enableComments: setFlag('prohibitComments', false),
    disableComments: setFlag('prohibitComments', true),
  }
}
