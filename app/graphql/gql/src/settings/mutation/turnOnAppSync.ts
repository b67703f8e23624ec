/*
 * Turns app sync on, with neither variables nor a selection.
 */
import { gql } from '~/graphql/gql/gql'

export const TURN_ON_APP_SYNC = gql<'TurnOnAppSync'>`
  mutation TurnOnAppSync {
    turnOnAppSync
  }
`
