import { gql } from '~/graphql/gql/gql'

export const GET_DATA_SET_DATA = gql<'GetDataSetData'>`
  query GetDataSetData($dataSetDataId: Int!) {
    getDataSetData(dataSetDataId: $dataSetDataId) {
      id
      value
      name
      options
    }
  }
`
