import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS } from '~/graphql/gql/src/forms/fragments/formDetailsFields'

export const GET_FORM = gql<'GetForm'>`
  query GetForm($formId: Int!) {
    getForm(formId: $formId) {
      ...formDetailsFields
    }
  }
  ${FORM_DETAILS_FIELDS}
`
