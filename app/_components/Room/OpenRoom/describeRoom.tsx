import type { SelectOption } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import type { useRoom } from '~/graphql/hooks/rooms/query/useRoom'

interface StoredFolderOption extends Omit<SelectOption, 'label'> {
  label: string
  /** The label is a phrase's id, and `extraProps` are the values of its placeholders. */
  translate?: boolean
  extraProps?: Record<string, unknown>
}
/** A dashboard page of the room. Labels are the ids of phrases, icons the names of system icons, here and below. */
export interface RoomPage {
  key: string
  label: string
  icon?: string | null
  /** The page's address within the client. */
  href: string
}
/** A rule of the room, told to its members. */
export interface RoomSetting {
  key: string
  label: string
  icon?: string | null
  /** For the label's placeholder. */
  count?: number | null
}
/** What the server lets the member do with the room. Those that the client doesn't know are links. */
export interface RoomAction {
  id: string
  label: string
  icon?: string | null
  href?: string | null
  /** What the client itself does for an action that a plugin has added. */
  callback?: () => Promise<unknown>
}
/** What the server tells of a room for its screen alone. */
interface RoomProps {
  options?: StoredFolderOption[] | null
  dashboards?: RoomPage[] | null
  settings?: RoomSetting[] | null
  roomActions?: RoomAction[] | null
  /** HTML. */
  roomDetails?: string | null
  defaultValue?: string | number | null
  selectedDashboard?: string | null
}

const toOption = ({ translate, extraProps, ...option }: StoredFolderOption): SelectOption =>
  translate ? { ...option, label: <Translate id={option.label} extraProps={extraProps} /> } : option

/** A room as its views show it. Until it has come, it is an empty public one. */
export function describeRoom(room: ReturnType<typeof useRoom>['data']) {
  const props: RoomProps = room.typeSpecificProps ?? {}
  return {
    roomName: room.name ?? '',
    roomBanner: room.bannerIconUrl ?? '',
    roomDetails: props.roomDetails ?? '',
    visibility: room.isPrivate ? 'private' : 'public',
    subscribed: !!room.isSubscribed,
    admins: room.admins ?? [],
    folders: room.folders ?? [],
    folderOptions: props.options?.map(toOption) ?? [],
    defaultFolder: String(props.defaultValue ?? 'all'),
    pages: props.dashboards ?? [],
    defaultPage: props.selectedDashboard || 'details',
    settings: props.settings ?? [],
    /** None where the server tells of no actions: then plugins add none either. */
    options: props.roomActions,
  } as const
}

/** The page that a room shows for the one that the address names. */
export const choosePage = (
  { pages, defaultPage }: Pick<ReturnType<typeof describeRoom>, 'pages' | 'defaultPage'>,
  named?: string,
) => pages.find(({ key }) => key === named)?.key ?? defaultPage
