/*
 * Requests a post views report; the answer is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const SEND_POST_VIEWS_REPORT = gql<'SendPostViewsReport'>`
  mutation SendPostViewsReport($input: SendPostReportInput!) {
    sendPostViewsReport(input: $input)
  }
`
