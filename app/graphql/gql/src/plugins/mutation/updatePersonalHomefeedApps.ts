import { gql } from '~/graphql/gql/gql'
import { PERSONAL_HOMEFEED_APPS_FIELDS } from '../fragments/personalHomefeedAppsFields'

export const UPDATE_PERSONAL_HOMEFEED_APPS = gql<'UpdatePersonalHomefeedApps'>`
  mutation UpdatePersonalHomefeedApps($input: UpdatePersonHomefeedAppsInput!) {
    updatePersonalHomefeedApps(input: $input) {
      ...personalHomefeedAppsFields
    }
  }
  ${PERSONAL_HOMEFEED_APPS_FIELDS}
`
