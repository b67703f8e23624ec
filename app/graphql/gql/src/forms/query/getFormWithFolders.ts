import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS_WITH_FOLDERS } from '~/graphql/gql/src/forms/fragments/formDetailsFieldsWithFolders'

export const GET_FORM_WITH_FOLDERS = gql<'GetFormWithFolders'>`
  query GetFormWithFolders($formId: Int!, $getFolders: Boolean) {
    getForm(formId: $formId, getFolders: $getFolders) {
      ...formDetailsFieldsWithFolders
    }
  }
  ${FORM_DETAILS_FIELDS_WITH_FOLDERS}
`
