import { gql } from '~/graphql/gql/gql'
import { COLLECTION_DETAILS_FIELDS } from '../fragments/collectionDetailsFields'

export const GET_COLLECTION_FROM_ID = gql<'GetCollectionFromId'>`
  query GetCollectionFromId($id: Int!) {
    getCollectionFromId(id: $id) {
      ...collectionDetailsFields
    }
  }
  ${COLLECTION_DETAILS_FIELDS}
`
