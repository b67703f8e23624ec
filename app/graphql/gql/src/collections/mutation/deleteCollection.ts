import { gql } from '~/graphql/gql/gql'

export const DELETE_COLLECTION = gql<'DeleteCollection'>`
  mutation DeleteCollection($collectionId: Int!) {
    deleteCollection(collectionId: $collectionId)
  }
`
