import { isEqual } from 'es-toolkit'
import type { RoomFolderEntry, RoomFormState, RoomOptions } from '~/_components/Room/Form/RoomFormState'

/** What somebody has changed stays; all else follows the server. */
const follow = <Value>(written: Value, before: Value, now: Value) => (isEqual(written, before) ? now : written)

const values = [
  'name',
  'description',
  'visibility',
  'defaultPostListOption',
  'defaultDashboardOption',
  'defaultMobileViewOption',
] as const
const followValues = (written: RoomFormState, before: RoomFormState, now: RoomFormState) =>
  Object.fromEntries(values.map((name) => [name, follow(written[name], before[name], now[name])]))

function followOptions(written: RoomOptions, before: RoomOptions, now: RoomOptions): RoomOptions {
  const names = Object.keys({ ...written, ...now })
  const options = names.map((name) => [name, follow(written[name], before[name], now[name])] as const)
  return Object.fromEntries(options.filter(([, value]) => value !== undefined)) // a gap stays one
}

const isStored = ({ id }: RoomFolderEntry) => typeof id === 'number'

function followFolders(written: RoomFolderEntry[], before: RoomFolderEntry[], now: RoomFolderEntry[]) {
  const find = (folders: RoomFolderEntry[], id: unknown) => folders.find((folder) => folder.id === id)
  const stored = now.map((folder) => {
    const mine = find(written, folder.id)
    return mine ? { ...folder, name: follow(mine.name, find(before, folder.id)?.name, folder.name) } : folder
  })
  return [...written.filter((folder) => !isStored(folder)), ...stored]
}

const hasOwnIcon = ({ iconFile, svgIcon }: RoomFormState, before: RoomFormState) =>
  !!iconFile || !isEqual(svgIcon, before.svgIcon)

/**
 * The room has changed on the server while somebody writes: `written` is what they have now, `before` what they started
 * from. The result keeps their changes, option by option and folder by folder; a stored folder that is gone stays gone.
 */
export function takeOverChanges(written: RoomFormState, before: RoomFormState, now: RoomFormState): RoomFormState {
  const { icon, iconFile, svgIcon, banner, bannerFile } = written
  return {
    ...now,
    ...(hasOwnIcon(written, before) && { icon, iconFile, svgIcon }),
    ...(bannerFile && { banner, bannerFile }),
    ...followValues(written, before, now),
    options: followOptions(written.options, before.options, now.options),
    folders: followFolders(written.folders, before.folders, now.folders),
  }
}

/** Whether there is anything to save. */
export function isChanged(written: RoomFormState, before: RoomFormState) {
  // A picture's address is the server's; one that was picked has a file.
  const { icon, banner } = written
  return !isEqual(written, { ...before, icon, banner })
}
