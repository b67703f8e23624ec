/*
 * Submits connection input for a test; the result is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const TEST_SYNC_CONNECTION = gql<'TestSyncConnection'>`
  mutation TestSyncConnection($input: TestSyncConnectionInput!) {
    testSyncConnection(input: $input)
  }
`
