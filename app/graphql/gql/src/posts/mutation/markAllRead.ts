/*
 * Marks posts read as its input describes; no posts come back.
 */
import { gql } from '~/graphql/gql/gql'

export const MARK_ALL_READ = gql<'MarkAllRead'>`
  mutation MarkAllRead($input: MarkAllReadInput!) {
    markAllRead(input: $input)
  }
`
