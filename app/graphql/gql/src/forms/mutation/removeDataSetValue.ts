import { gql } from '~/graphql/gql/gql'

export const REMOVE_DATA_SET_VALUE = gql<'RemoveDataSetValue'>`
  mutation RemoveDataSetValue($input: RemoveDataSetValueInput!) {
    removeDataSetValue(input: $input)
  }
`
