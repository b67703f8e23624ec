import { useMutation } from '@apollo/client/react'
import { useCallback } from 'react'
import type { ReportDetailsInput } from '~/graphql/gql/generated'
import { CREATE_UGC_REPORT } from '~/graphql/gql/src/report/mutation/createUGCReport'
import { answered } from '~/graphql/polyfill/useChange'
import { enumeration } from '~/types/enumeration'

/** What members report. */
export const UGCReportType = enumeration('post', 'comment', 'profile')
export type UGCReportType = keyof typeof UGCReportType

export interface UGCReport extends ReportDetailsInput {
  reportType: UGCReportType
}

/** Tells those who look after the tenant of a post, a comment or a profile. */
export function useCreateUGCReport() {
  const [mutate, { loading, error }] = useMutation(CREATE_UGC_REPORT)
  const createReport = useCallback((input: UGCReport) => answered(mutate({ variables: { input } })), [mutate])
  return { createReport, loading, error }
}
