/*
 * Reads the same two fields that `SET_SHOW_HIDE_SETTING` returns.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_SHOW_HIDE_SETTINGS = gql<'GetShowHideSettings'>`
  query GetShowHideSettings {
    getShowHideSettings {
      id
      settings
    }
  }
`
