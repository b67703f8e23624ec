import { gql } from '~/graphql/gql/gql'
import { FORM_DETAILS_FIELDS } from '~/graphql/gql/src/forms/fragments/formDetailsFields'

export const COPY_FORM = gql<'CopyForm'>`
  mutation CopyForm($input: CopyFormInput!) {
    copyForm(input: $input) {
      ...formDetailsFields
    }
  }
  ${FORM_DETAILS_FIELDS}
`
