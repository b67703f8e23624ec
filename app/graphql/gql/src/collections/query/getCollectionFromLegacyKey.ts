import { gql } from '~/graphql/gql/gql'
import { COLLECTION_DETAILS_FIELDS } from '../fragments/collectionDetailsFields'

export const GET_COLLECTION_FROM_LEGACY_KEY = gql<'GetCollectionFromLegacyKey'>`
  query GetCollectionFromLegacyKey($key: String!) {
    getCollectionFromLegacyKey(key: $key) {
      ...collectionDetailsFields
    }
  }
  ${COLLECTION_DETAILS_FIELDS}
`
