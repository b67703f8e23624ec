/*
 * Changes a show/hide setting and reads back the full `settings` value.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_SHOW_HIDE_SETTING = gql<'SetShowHideSetting'>`
  mutation SetShowHideSetting($input: SetShowHideSettingInput!) {
    setShowHideSetting(input: $input) {
      id
      settings
    }
  }
`
