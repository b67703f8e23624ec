import { gql } from '~/graphql/gql/gql'
import { PERSONAL_HOMEFEED_APPS_FIELDS } from '../fragments/personalHomefeedAppsFields'

export const GET_PERSONAL_HOMEFEED_APPS = gql<'GetPersonalHomefeedApps'>`
  query GetPersonalHomefeedApps {
    getPersonalHomefeedApps {
      ...personalHomefeedAppsFields
    }
  }
  ${PERSONAL_HOMEFEED_APPS_FIELDS}
`
