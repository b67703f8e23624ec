import { gql } from '~/graphql/gql/gql'

export const CREATE_COLLECTION = gql<'createCollection'>`
  mutation createCollection($input: CollectionInput!) {
    createCollection(input: $input)
  }
`
