/*
 * Sends a language code and gets a bare value back.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_LANGUAGE = gql<'SetLanguage'>`
  mutation SetLanguage($code: String!) {
    setLanguage(code: $code)
  }
`
