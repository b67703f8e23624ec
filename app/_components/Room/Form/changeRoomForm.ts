/*
 * Works out the next values of a room form from the present ones and one action, leaving the given
 * state untouched. useRoomForm hands it to the form's `change`, so fields dispatch actions and
 * never write values themselves. Choosing owners or members goes through the helpers that keep the
 * two lists apart.
 */
import type { SvgIconRecord } from 'kits/icons/iconIndex'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { withMembers, withOwners } from '../RoomHelper/choosePeople'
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

export function changeRoomForm(state: RoomFormState, action: RoomFormAction): RoomFormState {
  switch (action.type) {
    case 'setIcon': {
      // An omitted part falls back to empty here, so an action with only `svgIcon` also clears
      // `icon` and `iconFile`.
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
    case 'setOwners':
      return withOwners(state, action.owners)
    case 'setMembers':
      return withMembers(state, action.members)
    case 'updateFolders':
      return { ...state, folders: action.update(state.folders) }
    default: {
      // What is left without `type` is laid over the state, so these actions must name their
      // payload exactly as the state names the field: `{ type: 'setName', name: 'Pier' }` sets
      // `name`. One that carries a plain `value` needs a case above.
      const { type: _, ...values } = action
      return { ...state, ...values }
    }
  }
}
