import { gql } from '~/graphql/gql/gql'

/** Without their fields, which would be most of the answer: `GET_FORM` reads those of one. */
export const GET_FORMS = gql<'GetForms'>`
  query GetForms {
    getForms {
      id
      name
      description
      type
      canCreateFolder
      searchable
    }
  }
`
