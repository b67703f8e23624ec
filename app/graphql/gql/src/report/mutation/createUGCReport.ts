/*
 * Submits a report on user content and gets a bare value back.
 */
import { gql } from '~/graphql/gql/gql'

export const CREATE_UGC_REPORT = gql<'CreateUGCReport'>`
  mutation CreateUGCReport($input: ReportDetailsInput!) {
    createUGCReport(input: $input)
  }
`
