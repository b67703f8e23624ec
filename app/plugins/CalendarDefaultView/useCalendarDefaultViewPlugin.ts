import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { CalendarViewType } from '~/types/CalendarViewType'
import { enumeration } from '~/types/enumeration'

/** Every calendar, that of all rooms, or that of one room. */
export const LocationType = enumeration('all', 'main', 'room')

interface DefaultView {
  viewType?: CalendarViewType
  location?: keyof typeof LocationType
  roomId?: string
}

function isFor({ location, roomId: ownId = '0' }: DefaultView, roomId?: number) {
  if (location === LocationType.all) return true
  return roomId
    ? location === LocationType.room && Number.parseInt(ownId, 10) === roomId
    : location === LocationType.main
}

export const getDefaultView = (plugin: DefaultView | undefined, roomId?: number) =>
  (plugin && isFor(plugin, roomId) && plugin.viewType) || CalendarViewType.month

/** The view in which the calendar of a room opens, or that of all rooms. */
export function useCalendarDefaultViewPlugin({ roomId }: { roomId?: number }) {
  const { data } = usePlugins({ type: PluginType.CalendarDefaultView })
  return { defaultView: getDefaultView(data[0]?.typeSpecificProps, roomId) }
}
