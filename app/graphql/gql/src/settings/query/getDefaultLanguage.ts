/*
 * Reads the default language as one bare value, without variables.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_DEFAULT_LANGUAGE = gql<'GetDefaultLanguage'>`
  query GetDefaultLanguage {
    getDefaultLanguage
  }
`
