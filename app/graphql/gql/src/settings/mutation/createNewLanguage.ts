/*
 * Sends a new language; the answer is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const CREATE_NEW_LANGUAGE = gql<'CreateNewLanguage'>`
  mutation CreateNewLanguage($input: CreateNewLanguageInput!) {
    createNewLanguage(input: $input)
  }
`
