/*
 * Stores a viewer's input on a post and reads the whole post back, typeSpecificProps and
 * requirementsMet included.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const SET_VIEWER_INPUT = gql<'setViewerInput'>`
  mutation setViewerInput($input: SetViewerInputInput!) {
    setViewerInput(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
