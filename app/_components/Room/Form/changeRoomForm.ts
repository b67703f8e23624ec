import type { SvgIconRecord } from 'kits/icons/iconIndex'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { cleanSearchEntities } from '../RoomHelper/cleanSearchEntities'
import type { RoomFolderEntry, RoomFormState, RoomVisibility } from './RoomFormState'

export type RoomFormAction =
  /** A room has a picture or a drawn icon: what the action doesn't carry is gone. */
  | { type: 'setIcon'; icon?: string; iconFile?: File | null; svgIcon?: SvgIconRecord | null }
  | { type: 'setBanner'; banner: string; bannerFile: File | null }
  | { type: 'setName'; name: string }
  | { type: 'setDescription'; description: string }
  | { type: 'setVisibility'; visibility: RoomVisibility }
  | { type: 'setRoomOption'; name: string; value: unknown }
  | { type: 'setDefaultPostListOption'; value: string }
  | { type: 'setDefaultDashboardOption'; value: string }
  | { type: 'setDefaultMobileViewOption'; value: string }
  | { type: 'setOwners'; owners: SearchEntity[] }
  | { type: 'setMembers'; members: SearchEntity[] }
  /** `update` gets the folders as they are by then: a name may be reported while another folder is added. */
  | { type: 'updateFolders'; update: (folders: RoomFolderEntry[]) => RoomFolderEntry[] }

const without = (entities: SearchEntity[], others: SearchEntity[]) =>
  cleanSearchEntities(
    entities,
    others.map(({ id }) => id),
  )

export function changeRoomForm(state: RoomFormState, action: RoomFormAction): RoomFormState {
  switch (action.type) {
    case 'setIcon': {
      const { icon = '', iconFile = null, svgIcon = null } = action
      return { ...state, icon, iconFile, svgIcon }
    }
    case 'setRoomOption':
      return { ...state, options: { ...state.options, [action.name]: action.value } }
    case 'setDefaultPostListOption':
      return { ...state, defaultPostListOption: action.value }
    case 'setDefaultDashboardOption':
      return { ...state, defaultDashboardOption: action.value }
    case 'setDefaultMobileViewOption':
      return { ...state, defaultMobileViewOption: action.value }
    // Nobody is both: the latest choice wins.
    case 'setOwners':
      return { ...state, owners: action.owners, members: without(state.members, action.owners) }
    case 'setMembers':
      return { ...state, members: action.members, owners: without(state.owners, action.members) }
    case 'updateFolders':
      return { ...state, folders: action.update(state.folders) }
    default: {
      const { type: _, ...values } = action
      return { ...state, ...values }
    }
  }
}
