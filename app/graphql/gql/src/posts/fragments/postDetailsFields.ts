import { gql } from '~/graphql/gql/gql'
import { ATTACHMENT_DETAILS_FIELDS } from '~/graphql/gql/src/attachment/fragments/attachmentDetailsFields'
import { BADGE_DETAILS_FIELDS } from '~/graphql/gql/src/badges/fragments/badgeDetailsFragment'

/** A whole post. */
export const POST_DETAILS_FIELDS = gql<'postDetailsFields'>`
  ${ATTACHMENT_DETAILS_FIELDS}
  ${BADGE_DETAILS_FIELDS}
  fragment postDetailsFields on Post {
    id
    appId
    roomId
    content {
      id
      title
      form
      coverUrl
      attachments {
        ...attachmentDetailsFields
      }
      tags
      mentions
    }
    room {
      id
      name
      iconUrl
    }
    folder {
      id
      name
    }
    form {
      id
      type
    }
    draft
    scheduledDraft
    scheduledTime
    user {
      id
      avatarSrc
      displayName
      badges {
        id
        showInProfile
        deleted
        badge {
          ...badgeDetailsFields
        }
      }
    }
    createdTimestamp
    editedTimestamp
    prohibitComments
    totalLikes
    likedByMe
    shareable
    shareUrl
    subscribed
    bookmarked
    featured
    archived
    deleted
    totalComments
    requirementsMet
    prerequisitesCompleted
    type
    typeSpecificProps
    read
    isPrivate
    privatePostRecipients {
      id
      displayName
      avatarSrc
      email
    }
    recurring {
      isRecurring
      isLeading
      isSplit
      isProcessing
    }
  }
`
