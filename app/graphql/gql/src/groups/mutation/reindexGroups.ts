import { gql } from '~/graphql/gql/gql'

export const REINDEX_GROUPS = gql<'ReindexGroups'>`
  mutation ReindexGroups {
    reindexGroups
  }
`
