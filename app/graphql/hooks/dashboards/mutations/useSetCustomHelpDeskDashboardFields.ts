/*
 * Stores which fields a room counts its tickets by, then reads the room and its figures again
 * before the change counts as done. What the server said to the change is handed back.
 */
import { SET_CUSTOM_HELP_DESK_DASHBOARD_FIELDS } from '~/graphql/gql/src/dashboards/mutation/setCustomHelpDeskDashboardFields'
import { GET_HELP_DESK_DASHBOARD } from '~/graphql/gql/src/dashboards/query/getHelpDeskDashboard'
import { readRoomAgain } from '~/graphql/hooks/rooms/readAgain'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/**
 * `daysBack` has no part in what is stored: it picks the period whose figures are read again.
 */
interface HelpDeskPeriod {
  roomId: number
  daysBack: number
}

/** Chooses the fields by which a room counts its tickets, and reads what follows from that. */
export function useSetCustomHelpDeskDashboardFields({ roomId, daysBack }: HelpDeskPeriod) {
  const [setCustomHelpDeskDashboardFields, { loading, error }] = useChange(
    async (client, { customHelpDeskDashboardFields }: { customHelpDeskDashboardFields: string[] }) => {
      // Has to be awaited first: figures read earlier could still be counted by the old fields.
      const isStored = await sendChange(client, SET_CUSTOM_HELP_DESK_DASHBOARD_FIELDS, {
        input: { roomId, customHelpDeskDashboardFields },
      })
      const figures = { query: GET_HELP_DESK_DASHBOARD, variables: { input: { roomId, daysBack } } }
      // The choice is stored, whatever becomes of these.
      await Promise.all([readRoomAgain(client, roomId), readAnew(client, figures).catch(() => {})])
      return isStored
    },
  )
  return { setCustomHelpDeskDashboardFields, loading, error }
}
