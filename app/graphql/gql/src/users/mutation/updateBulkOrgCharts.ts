/*
 * Sends many chart changes as untyped `JSON`, so the schema does not check their shape.
 */
import { gql } from '~/graphql/gql/gql'

export const UPDATE_BULK_ORG_CHARTS = gql<'UpdateBulkOrgCharts'>`
  mutation UpdateBulkOrgCharts($input: JSON!) {
    updateBulkOrgCharts(input: $input)
  }
`
