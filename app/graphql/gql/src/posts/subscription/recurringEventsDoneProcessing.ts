/*
 * Signals that recurring events are done processing; folderId is optional, appId is not.
 */
import { gql } from '~/graphql/gql/gql'

export const RECURRING_EVENTS_DONE_PROCESSING = gql<'RecurringEventsDoneProcessing'>`
  subscription RecurringEventsDoneProcessing($appId: Int!, $folderId: Int) {
    recurringEventsDoneProcessing(appId: $appId, folderId: $folderId)
  }
`
