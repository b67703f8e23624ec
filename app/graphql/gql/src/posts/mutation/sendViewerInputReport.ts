/*
 * Requests a viewer input report, using the same input type as SEND_POST_VIEWS_REPORT.
 */
import { gql } from '~/graphql/gql/gql'

export const SEND_VIEWER_INPUT_REPORT = gql<'SendViewerInputReport'>`
  mutation SendViewerInputReport($input: SendPostReportInput!) {
    sendViewerInputReport(input: $input)
  }
`
