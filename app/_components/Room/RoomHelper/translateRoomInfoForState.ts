import { noList } from '~/_components/RecordForm/noList'
import type { RoomDetails, RoomFolder } from '~/graphql/hooks/rooms/query/useRoom'
import { emptyRoomForm, type RoomFolderEntry, type RoomFormState, RoomVisibility } from '../Form/RoomFormState'
import { getSearchFormEntity } from './getSearchFormEntity'

/** What the server tells of a room's settings. */
interface StoredSettings {
  roomDetails?: string | null
  roomSettings?: RoomFormState['options'] | null
  defaultValue?: string | number | null
  selectedDashboard?: string | null
  mobileView?: string | null
}

/** The server stores the query of the list that stands in for the room's feed. */
const storedPostLists = {
  allUpcomingEvents: 'upcomingEvents',
  openTasks: 'openTasksMine',
  allOpenTickets: 'allOpen',
  targeted: 'targeted',
}
export const translateDefaultPostListOption = (stored?: string | number | null) =>
  Object.entries(storedPostLists).find(([part]) => `${stored ?? ''}`.includes(part))?.[1] ?? 'room'

export function translateDefaultDashboardOption(stored?: string | null) {
  if (stored?.includes('event')) return 'events'
  return stored?.toLowerCase().includes('helpdesk') ? 'helpDesk' : (stored ?? undefined)
}

const translateFolders = (folders?: RoomFolder[] | null): RoomFolderEntry[] =>
  folders?.map(({ id, name, form }) => ({
    id,
    name,
    form: { ...getSearchFormEntity({ ...form!, name: form?.type }), typeSpecificProps: { ...form } },
  })) ?? noList

/** Folders of a room that is still to be made. */
export const translateFoldersCopy = (folders?: RoomFolder[] | null) =>
  translateFolders(folders).map((folder) => ({ ...folder, id: crypto.randomUUID() }))

/** A stored room as it is written: to be changed, or to start another one with. */
export function translateRoomInfoForState({
  room,
  isCopy = false,
}: {
  room: Partial<RoomDetails>
  isCopy?: boolean
}): RoomFormState {
  const settings: StoredSettings = room.typeSpecificProps ?? {}
  return {
    ...emptyRoomForm,
    icon: room.iconUrl ?? '',
    svgIcon: room.svgIcon ?? null,
    banner: room.bannerIconUrl ?? '',
    name: room.name ? `${room.name}${isCopy ? ' [Clone]' : ''}` : '',
    description: settings.roomDetails ?? '',
    visibility: room.isPrivate ? RoomVisibility.private : RoomVisibility.public,
    options: settings.roomSettings ?? {},
    defaultPostListOption: translateDefaultPostListOption(settings.defaultValue),
    defaultDashboardOption: translateDefaultDashboardOption(settings.selectedDashboard),
    defaultMobileViewOption: settings.mobileView ?? 'postList',
    folders: isCopy ? translateFoldersCopy(room.folders) : translateFolders(room.folders),
  }
}
