/*
 * Changes a language value; the answer carries no language to cache.
 */
import { gql } from '~/graphql/gql/gql'

export const UPDATE_LANGUAGE_VALUE = gql<'UpdateLanguageValue'>`
  mutation UpdateLanguageValue($input: UpdateLanguageValueInput!) {
    updateLanguageValue(input: $input)
  }
`
