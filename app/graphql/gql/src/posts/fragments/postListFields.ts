/*
 * Defines the Post fields that list queries share, lighter than the whole-post fragment: no
 * attachments, badges or likes.
 */
import type { postListFieldsFragment } from '~/graphql/gql/generated'
import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

/**
 * Derived from the generated fragment type, so it follows the selection below once types are
 * generated again.
 */
export type ListedPost = postListFieldsFragment

/** What a row of a post list shows. */
export const POST_LIST_FIELDS = gql<'postListFields'>`
  fragment postListFields on Post {
    id
    content {
      id
      title
      coverUrl
    }
    room {
      id
      name
      iconUrl
      ${SVG_ICON}
    }
    folder {
      id
      name
    }
    form {
      id
    }
    user {
      id
      avatarSrc
      displayName
    }
    deleted
    read
    bookmarked
    featured
    archived
    totalComments
    lastCommentTimestamp
    type
    typeSpecificProps
    isPrivate
    draft
    scheduledDraft
    scheduledTime
    createdTimestamp
    editedTimestamp
  }
`
