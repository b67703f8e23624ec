import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { changeRoomForm, type RoomFormAction } from './changeRoomForm'
import { emptyRoomForm, type RoomFormState } from './RoomFormState'

function createRoomForm(initial: () => RoomFormState) {
  const store = createStore(initial())
  const heldBack = new Set<() => unknown>()
  const report = () => [...heldBack].map((reportOne) => reportOne())
  return {
    store,
    /** Its fields stand within a `HeldBack` of this. */
    heldBack,
    dispatch: (action: RoomFormAction) => store.set(changeRoomForm(store.get(), action)),
    /** Replaces values as a whole. */
    set: store.set,
    /** With the last words of every field. */
    read() {
      report()
      return store.get()
    },
    /** What somebody saves who presses "save" while typing. Throws the reason of a field that shows what no room can have. */
    readToSave() {
      const reason = report().find((answer) => answer instanceof Error)
      if (reason) throw reason
      return store.get()
    },
  }
}

const everything = (state: RoomFormState) => state

const startEmpty = () => emptyRoomForm

/** Holds a room while it is written. All but `state` stays the same. */
export function useRoomForm(initial = startEmpty) {
  const [{ store, ...form }] = useState(() => createRoomForm(initial))
  return { ...form, state: useStore(store, everything) }
}
export type RoomForm = ReturnType<typeof useRoomForm>

/** What the fields of a room need, whoever holds its values. */
export interface RoomFieldContext extends Pick<RoomForm, 'state' | 'dispatch'> {
  /** Of a room that the server has: some changes are stored at once. */
  roomId?: number
}
