import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS } from '~/graphql/gql/src/forms/fragments/formDetailsFields'

export const GET_FORMS = gql<'GetForms'>`
  query GetForms {
    getForms {
      ...formDetailsFields
    }
  }
  ${FORM_DETAILS_FIELDS}
`
