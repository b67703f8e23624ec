import { gql } from '~/graphql/gql/gql'

export const GET_SEARCHABLE_FORMS_FOR_USER = gql<'GetSearchableFormsForUser'>`
  query GetSearchableFormsForUser {
    getSearchableFormsForUser {
      id
      name
      type
    }
  }
`
