import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { CalendarViewType } from '~/types/CalendarViewType'

interface CalendarPlace {
  /** Without it, the calendar of all rooms. */
  roomId?: number
}
interface DefaultViewOptions {
  viewType?: CalendarViewType
  location?: 'all' | 'main' | 'room'
  roomId?: string | number
}

function isMeant({ location, roomId: named = 0 }: DefaultViewOptions, roomId?: number) {
  if (location === 'all') return true
  return roomId === undefined ? location === 'main' : location === 'room' && parseInt(`${named}`, 10) === roomId
}

export function getDefaultView(options: DefaultViewOptions | null | undefined, { roomId }: CalendarPlace) {
  return (options && isMeant(options, roomId) && options.viewType) || CalendarViewType.month
}

/** The view in which a calendar opens. */
export function useCalendarDefaultViewPlugin({ roomId }: CalendarPlace) {
  const [plugin] = usePlugins({ type: PluginType.CalendarDefaultView }).data
  return { defaultView: getDefaultView(plugin?.typeSpecificProps, { roomId }) }
}
