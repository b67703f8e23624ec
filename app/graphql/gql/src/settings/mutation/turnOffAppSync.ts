/*
 * Turns app sync off, with neither variables nor a selection.
 */
import { gql } from '~/graphql/gql/gql'

export const TURN_OFF_APP_SYNC = gql<'TurnOffAppSync'>`
  mutation TurnOffAppSync {
    turnOffAppSync
  }
`
