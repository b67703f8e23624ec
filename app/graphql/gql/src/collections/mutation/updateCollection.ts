import { gql } from '~/graphql/gql/gql'

export const UPDATE_COLLECTION = gql<'UpdateCollection'>`
  mutation UpdateCollection($input: CollectionInput!) {
    updateCollection(input: $input)
  }
`
