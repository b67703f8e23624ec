/*
 * Collects the profile fields of a member, with emails, groups and badges, for the mutations that
 * return a whole profile.
 */
import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '~/graphql/gql/src/badges/fragments/badgeDetailsFragment'

/**
 * The badge fragment is embedded ahead of this one; GraphQL accepts definitions in either order,
 * but the document needs both.
 */
export const PROFILE_DETAILS_FIELDS = gql<'profileDetailsFields'>`
  ${BADGE_DETAILS_FIELDS}
  fragment profileDetailsFields on User {
    id
    avatarSrc
    displayName
    form {
      id
    }
    adminLevel
    backgroundUrl
    customFormFields
    alias
    email
    external
    firstName
    lastName
    localAuth
    emails {
      id
      address
      valid
      primary
      showInProfile
    }
    groups {
      id
      name
      description
      backgroundColor
      status
      isSystemGroup
    }
    disabled
    subscribed
    badges {
      id
      showInProfile
      deleted
      badge {
        ...badgeDetailsFields
      }
    }
  }
`
