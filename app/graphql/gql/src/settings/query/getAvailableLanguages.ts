/*
 * Lists the available languages, each with its `languageMap` fetched in full.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_AVAILABLE_LANGUAGES = gql<'GetAvailableLanguages'>`
  query GetAvailableLanguages {
    getAvailableLanguages {
      id
      code
      language
      region
      languageMap
    }
  }
`
