/*
 * Serves an engagement report of a period in two ways, as figures that a client polls for or as a
 * mail. Both first check the caller's account. The polled one turns the dates into day numbers,
 * answers `running` at first and later hands the days to `engagementOn`; the mailed one names the
 * period and computes nothing.
 */
import { GraphQLError } from 'graphql'
import type { Caller, TenantContext } from '../../context.ts'
import { sendMail } from '../../mails.ts'
import { now } from '../../now.ts'
import { checkAccount } from '../accountRights.ts'
import { engagementOn } from './engagement.ts'
import { dayOf, daysFrom } from './visits.ts'

interface Dates {
  /** As "2025-05-03". */
  fromDate?: string | null
  toDate?: string | null
}
type ReportType = 'week' | 'month' | 'date'
type Input<Fields> = { input: Dates & Fields }

const lengths = { week: 7, month: 30 }

function daysOf(type: ReportType, { fromDate, toDate }: Dates) {
  const today = dayOf(now())
  // Today is one of the days, hence the + 1: if today is day 20000, a week starts at 19994. Dates
  // sent along are ignored here.
  if (type !== 'date') return daysFrom(today - lengths[type] + 1, today)
  const [first, last] = [fromDate, toDate].map((date) => dayOf(Date.parse(`${date}`) / 1000))
  // The negated form also refuses NaN, for which `<=` is false; `first > last` would let it
  // through.
  if (!(first! <= last!)) throw new GraphQLError('A report needs a first day, and a last one that is no earlier')
  return daysFrom(first!, last!)
}

/** How the whole organisation takes part, for its administrators. */
export const appAnalytics = (tenant: TenantContext) => {
  const { data } = tenant
  /** How often clients have asked for the report of a period while it was being compiled. */
  const asked = new Map<string, number>()

  return {
    getAppAnalytics({ input }: Input<{ type: ReportType }>, { userId }: Caller) {
      checkAccount(data, userId, userId, 'app')
      const days = daysOf(input.type, input)
      const period = `${days[0]} ${days.at(-1)}`
      // The count belongs to the days, not to the caller: the first two requests find 0 and 1 and
      // get `running`, the third gets the figures, whoever sends it.
      const count = asked.get(period) ?? 0
      asked.set(period, count + 1)
      return count < 2 ? { status: 'running' } : { status: 'available', ...engagementOn(data, days, userId) }
    },
    getEngagementAnalyticsDashboardReport(
      { input }: Input<{ reportType: ReportType; email: string }>,
      { userId }: Caller,
    ) {
      checkAccount(data, userId, userId, 'app')
      const { reportType, fromDate, toDate, email } = input
      const period = reportType === 'date' ? `${fromDate} to ${toDate}` : reportType
      sendMail(tenant, { kind: 'report', to: email, name: `Engagement: ${period}` })
      return true
    },
  }
}
