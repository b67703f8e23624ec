/*
 * Reads the editor settings; `settings` arrives as one unselected value.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_EDITOR_SETTINGS = gql<'GetEditorSettings'>`
  query GetEditorSettings {
    getEditorSettings {
      id
      settings
    }
  }
`
