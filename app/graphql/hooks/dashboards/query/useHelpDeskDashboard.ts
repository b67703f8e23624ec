import { useCallback } from 'react'
import { GET_HELP_DESK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getHelpDeskDashboard'
import { useLazyAnswer } from '~/graphql/polyfill/useLazyQuery'

/** How many tickets have something in common. */
export interface TicketCount {
  id: string | number
  name?: string | null
  label?: string | null
  count: number
  /** Leads to these tickets in the room's list. */
  href?: string | null
}
export interface HelpDeskFigures {
  /** Of durations, `count` has the seconds. */
  summary?: { id: string; count: number }[]
  status?: TicketCount[]
  urgency?: TicketCount[]
  category?: TicketCount[]
  assignees?: { assigned?: TicketCount[]; open?: TicketCount[]; closed?: TicketCount[] }
  /** Missing until the room has chosen the fields by which it counts. */
  customMaps?: { fieldName: string; fieldMap?: TicketCount[] | null }[] | null
}

/** The tickets of a room in numbers. */
export function useHelpDeskDashboard({ roomId }: { roomId: string }) {
  const [ask, { answer, ...state }] = useLazyAnswer(GET_HELP_DESK_DASHBOARD)
  /** For so many days back, or all time for 0. */
  const getHelpDeskDashboard = useCallback(
    (daysBack: number) => ask({ input: { roomId: Number.parseInt(roomId, 10), daysBack } }),
    [ask, roomId],
  )
  return { ...state, getHelpDeskDashboard, data: answer as HelpDeskFigures | undefined }
}
