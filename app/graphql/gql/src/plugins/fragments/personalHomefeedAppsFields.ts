import { gql } from '~/graphql/gql/gql'

export const PERSONAL_HOMEFEED_APPS_FIELDS = gql<'personalHomefeedAppsFields'>`
  fragment personalHomefeedAppsFields on PersonalHomefeedApps {
    id
    type
    label
    typeSpecificProps
  }
`
