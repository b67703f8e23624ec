import { gql } from '~/graphql/gql/gql'

export const GET_WENDREL_PROFIT_CENTERS = gql<'GetWendrelProfitCenters'>`
  query GetWendrelProfitCenters($input: WendrelProfitCentersInput!) {
    getWendrelProfitCenters(input: $input) {
      profitCenters {
        id
        name
        segmentCategory
        segment
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
