/*
 * Sends one reindex request; the answer has no fields to select.
 */
import { gql } from '~/graphql/gql/gql'

export const REINDEX_INDIVIDUAL = gql<'ReindexIndividual'>`
  mutation ReindexIndividual($input: ReindexIndividualInput!) {
    reindexIndividual(input: $input)
  }
`
