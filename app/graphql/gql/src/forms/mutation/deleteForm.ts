import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS } from '~/graphql/gql/src/forms/fragments/formDetailsFields'

export const DELETE_FORM = gql<'DeleteForm'>`
  mutation DeleteForm($input: DeleteFormInput!) {
    deleteForm(input: $input) {
      ...formDetailsFields
    }
  }
  ${FORM_DETAILS_FIELDS}
`
