import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import type { RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { useRecordForm } from '~/_components/RecordForm/useRecordForm'
import { changeRoomForm, type RoomFormAction } from './changeRoomForm'
import type { RoomFolderEntry, RoomFormState } from './RoomFormState'

const keepMine = <Value>(mine: Value) => mine
const rules: RecordRules<RoomFormState> = {
  records: { options: {} },
  together: [
    ['icon', 'iconFile', 'svgIcon'],
    ['banner', 'bannerFile'],
  ],
  merge: {
    folders: mergeEntries<RoomFolderEntry>((one, other) => one.name === other.name && one.form.id === other.form.id),
    // people to be added, of whom the server knows nothing yet
    owners: keepMine,
    members: keepMine,
  },
}

type RoomFormOptions<Values extends RoomFormState> = Omit<Parameters<typeof useRecordForm<Values>>[0], 'rules'>

/** Holds a room while it is written, new or stored. */
export function useRoomForm<Values extends RoomFormState>(options: RoomFormOptions<Values>) {
  const form = useRecordForm({ ...options, rules: rules as RecordRules<Values> })
  const state = useStore(form, ({ values }) => values)
  // the same one each time: fields are drawn anew for another
  const [dispatch] = useState(
    () => (action: RoomFormAction) => form.change((values) => changeRoomForm(values, action) as Partial<Values>),
  )
  return { form, state, dispatch }
}

/** What the fields of a room need, whoever holds its values. */
export interface RoomFieldContext {
  state: RoomFormState
  dispatch: (action: RoomFormAction) => void
  /** Of a room that the server has: some changes are stored at once. */
  roomId?: number
}
