import { gql } from '~/graphql/gql/gql'

export const UPDATE_DATA_SET = gql<'UpdateDataSet'>`
  mutation UpdateDataSet($input: UpdateDataSetInput!) {
    updateDataSet(input: $input) {
      id
      name
      description
      totalDataCount
    }
  }
`
