import type { SelectOption } from 'kits/form-controls/formControlsIndex'
import { Translate } from '~/_translate/Translate'
import type { useRoom } from '~/graphql/hooks/rooms/query/useRoom'

interface StoredFolderOption extends Omit<SelectOption, 'label'> {
  label: string
  /** The label is a phrase's id, and `extraProps` are the values of its placeholders. */
  translate?: boolean
  extraProps?: Record<string, unknown>
}
/** What the server tells of a room for its screen alone. */
interface RoomProps {
  options?: StoredFolderOption[] | null
  dashboards?: { key: string }[] | null
  settings?: unknown
  roomActions?: unknown
  roomDetails?: unknown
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
    membersLength: room.members?.length ?? 0,
    admins: room.admins ?? [],
    folders: room.folders ?? [],
    folderOptions: props.options?.map(toOption) ?? [],
    defaultFolder: String(props.defaultValue ?? 'all'),
    pages: props.dashboards ?? [],
    defaultPage: props.selectedDashboard ?? 'details',
    settings: props.settings ?? [],
    options: props.roomActions ?? [],
  } as const
}
