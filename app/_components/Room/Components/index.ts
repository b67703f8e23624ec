export { Details } from './Details'
export { Folder } from './Folder'
export { InviteComponent } from './InviteComponent'
export {
  AutoArchive,
  PostAlphaSortSelect,
  PostListDashboard,
  RoomOptionCheckboxes,
  RoomOptionGroup,
  SettingCheckbox,
} from './Settings'
