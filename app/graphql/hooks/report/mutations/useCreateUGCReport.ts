import type { ReportDetailsInput } from '~/graphql/gql/generated'
import { CREATE_UGC_REPORT } from '~/graphql/gql/src/report/mutation/createUGCReport'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { enumeration } from '~/types/enumeration'

/** What members report. */
export const UGCReportType = enumeration('post', 'comment', 'profile')
export type UGCReportType = keyof typeof UGCReportType

export interface UGCReport extends ReportDetailsInput {
  reportType: UGCReportType
}

/** Tells those who look after the tenant of a post, a comment or a profile. */
export function useCreateUGCReport() {
  const [createReport, state] = useChange((client, input: UGCReport) =>
    sendChange(client, anyAnswer(CREATE_UGC_REPORT), { input }),
  )
  return { createReport, ...state }
}
