import { gql } from '~/graphql/gql/gql'

export const ADD_DATA_SET_VALUE = gql<'AddDataSetValue'>`
  mutation AddDataSetValue($input: AddDataSetValueInput!) {
    addDataSetValue(input: $input)
  }
`
