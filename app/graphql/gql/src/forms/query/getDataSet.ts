import { gql } from '~/graphql/gql/gql'

export const GET_DATA_SET = gql<'GetDataSet'>`
  query GetDataSet($dataSetId: Int!) {
    getDataSet(dataSetId: $dataSetId) {
      id
      name
      description
      totalDataCount
    }
  }
`
