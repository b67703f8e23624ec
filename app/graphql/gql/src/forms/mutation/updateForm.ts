import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS } from '~/graphql/gql/src/forms/fragments/formDetailsFields'

export const UPDATE_FORM = gql<'UpdateForm'>`
  mutation UpdateForm($input: UpdateFormInput!) {
    updateForm(input: $input) {
      ...formDetailsFields
    }
  }
  ${FORM_DETAILS_FIELDS}
`
