import { useMailReport } from './useMailReport'

/** Asks where a report is to be mailed, and has it made. That an answer comes is enough. */
export const useDownloadReport = (getReport: (recipient: { email: string }) => Promise<unknown>) =>
  useMailReport(
    async (email) => {
      await getReport({ email })
      return true
    },
    { confirmation: 'generating_report_msg' },
  )
