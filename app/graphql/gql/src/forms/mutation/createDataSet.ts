import { gql } from '~/graphql/gql/gql'

export const CREATE_DATA_SET = gql<'CreateDataSet'>`
  mutation CreateDataSet($name: String!) {
    createDataSet(name: $name) {
      id
      name
      description
      totalDataCount
    }
  }
`
