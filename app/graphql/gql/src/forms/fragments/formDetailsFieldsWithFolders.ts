import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS } from './formDetailsFields'

export const FORM_DETAILS_FIELDS_WITH_FOLDERS = gql<'formDetailsFieldsWithFolders'>`
  fragment formDetailsFieldsWithFolders on Form {
    ...formDetailsFields
    folders {
      id
      name
      deleted
      room {
        id
        name
        iconUrl
      }
    }
  }
  ${FORM_DETAILS_FIELDS}
`
