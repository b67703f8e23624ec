import { gql } from '~/graphql/gql/gql'
import { ATTACHMENT_DETAILS_FIELDS } from '~/graphql/gql/src/attachment/fragments/attachmentDetailsFields'
import { BADGE_DETAILS_FIELDS } from '~/graphql/gql/src/badges/fragments/badgeDetailsFragment'

/** A whole comment. */
export const COMMENT_DETAILS_FIELDS = gql<'commentDetailsFields'>`
  fragment commentDetailsFields on PostComment {
    id
    appId
    postId
    parentId
    content {
      id
      body
      attachments {
        ...attachmentDetailsFields
      }
    }
    createdTimestamp
    editedTimestamp
    totalLikes
    likedByMe
    user {
      id
      displayName
      avatarSrc
      badges {
        id
        showInProfile
        deleted
        badge {
          ...badgeDetailsFields
        }
      }
    }
    draft
    deleted
    subCommentCount
  }
  ${ATTACHMENT_DETAILS_FIELDS}
  ${BADGE_DETAILS_FIELDS}
`
