import type { RoomFolderEntry } from '../Form/RoomFormState'
import { getSearchFormEntity } from './getSearchFormEntity'

interface FolderWithForm {
  name?: string | null
  /** A form, or what folders name it by. */
  form: Parameters<typeof getSearchFormEntity>[0]
}

/** Makes folders that the server doesn't know yet. */
export const onAssignFolderIds = (folders: FolderWithForm[]): RoomFolderEntry[] =>
  folders.map((folder) => ({ ...folder, id: crypto.randomUUID(), form: getSearchFormEntity(folder.form) }))
