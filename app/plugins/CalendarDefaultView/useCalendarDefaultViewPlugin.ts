import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { CalendarViewType } from '~/types/CalendarViewType'

interface DefaultView {
  viewType?: CalendarViewType
  /** For every calendar, that of all rooms, or that of the room with the id. */
  location?: 'all' | 'main' | 'room'
  roomId?: string
}

function isFor({ location, roomId: ownId = '0' }: DefaultView, roomId?: number) {
  if (location === 'all') return true
  return roomId ? location === 'room' && Number.parseInt(ownId, 10) === roomId : location === 'main'
}

export const getDefaultView = (plugin: DefaultView | undefined, roomId?: number) =>
  (plugin && isFor(plugin, roomId) && plugin.viewType) || CalendarViewType.month

/** The view in which the calendar of a room opens, or that of all rooms. */
export function useCalendarDefaultViewPlugin({ roomId }: { roomId?: number }) {
  const { data } = usePlugins({ type: PluginType.CalendarDefaultView })
  return { defaultView: getDefaultView(data[0]?.typeSpecificProps, roomId) }
}
