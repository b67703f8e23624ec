import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { changeRoomForm, type RoomFormAction } from './changeRoomForm'
import { emptyRoomForm, type RoomFormState } from './RoomFormState'

function createRoomForm(initial: () => RoomFormState) {
  const store = createStore(initial())
  const heldBack = new Set<() => void>()
  return {
    store,
    /** Its fields stand within a `HeldBack` of this. */
    heldBack,
    dispatch: (action: RoomFormAction) => store.set(changeRoomForm(store.get(), action)),
    /** Replaces values as a whole. */
    set: store.set,
    /** With the last words of every field: what somebody saves who presses "save" while typing. */
    read() {
      for (const report of heldBack) report()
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
