import { isEqual } from 'es-toolkit/predicate'
import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { takeBack } from 'kits/session-native/luggage'
import { useDeferredValue, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react'
import {
  emptyMenu,
  hasContent,
  type MenuDocument,
  noMenu,
  useLastMenu,
  useUpdateMenuFromEdit,
} from '~/graphql/hooks/menu'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { useChange } from '~/graphql/polyfill/useChange'
import { cleanMenuChanges } from './cleanMenuChanges'
import { follow, type MenuItemUpdate, type MenuStep } from './menuOperations'
import { hasArrived, type SentMenu } from './sentMenu'

const PARCEL = 'menu'

/** The tenant's menu as it is by now, with what is changed in it here. */
export function useMenuEdit() {
  const { menu, loading, error, refetch } = useLastMenu()
  const loaded = menu ?? emptyMenu
  const { updateMenu } = useUpdateMenuFromEdit()
  /** What isn't saved. It is done anew in each newer menu. */
  const [edit] = useState(() => createStore({ steps: takeBack<MenuStep[]>(PARCEL) ?? [] }))
  // A dialog doesn't wait with its end for the tree.
  const steps = useDeferredValue(useStore(edit, (state) => state.steps))
  const edited = useMemo(() => follow(loaded, steps), [loaded, steps])

  const [menuHasChanged, setMenuHasChanged] = useState(steps.length > 0)
  const add = (step: MenuStep) => {
    edit.set({ steps: [...edit.get().steps, step] })
    setMenuHasChanged(true)
  }

  /** The last save without an answer: the server may have it all the same. */
  const sent = useRef<SentMenu & { steps: MenuStep[] }>(undefined)
  const [saved] = useState(() => new WeakSet<MenuStep>())
  const keepUnsaved = (steps: MenuStep[]) => edit.set({ steps: steps.filter((step) => !saved.has(step)) })
  const noteSaved = (steps: MenuStep[]) => {
    for (const step of steps) saved.add(step)
    sent.current = undefined
    keepUnsaved(edit.get().steps) // what was added meanwhile stays
  }
  const noteArrived = (newest: MenuDocument) => {
    if (sent.current && hasArrived(newest, sent.current)) noteSaved(sent.current.steps)
  }
  const onNewerMenu = useEffectEvent(noteArrived)
  useEffect(() => onNewerMenu(loaded), [loaded])

  /** News may be minutes late. */
  const readNewest = async () => {
    const newest = await refetch()
    if (!hasContent(newest)) throw noMenu
    noteArrived(newest)
    return newest
  }
  const latestSave = useRef<string>(undefined)
  /**
   * `onSaved` hears of it also where the answer got lost and the member has gone on meanwhile, unless they have pressed again: then
   * that save tells how it went.
   */
  const [onSaveChanges, { loading: savingChanges }] = useChange((client, onSaved?: () => void) => {
    const { steps: wanted } = edit.get()
    const save = `menu after ${JSON.stringify(wanted)}`
    latestSave.current = save
    async function send() {
      const before = await readNewest()
      const steps = edit.get().steps.filter((step) => wanted.includes(step)) // some have arrived before, or were dropped
      if (!steps.length) return
      const after = follow(before, steps)
      sent.current = { before, after, steps }
      await updateMenu(cleanMenuChanges(after))
      noteSaved(steps)
    }
    const isSaved = async () => {
      await readNewest()
      return wanted.every((step) => saved.has(step))
    }
    return changeOnce(client, save, send, isSaved, () => latestSave.current === save && onSaved?.())
  })
  const isUnsaved = () => !isEqual(follow(loaded, edit.get().steps), loaded)
  return {
    hasMenu: !!menu,
    loading,
    error,
    refetch,
    loaded,
    edited,
    menuHasChanged,
    savingChanges,
    onSaveChanges,
    onUpdateMenuItem: (update: MenuItemUpdate) => add({ update }),
    onCreateCategory(category: Omit<Required<MenuItemUpdate>, 'id'>) {
      add({ create: { ...category, id: `section${Date.now()}` } }) // the sidebar knows categories by that word
    },
    onRemoveCategoryItem: (id: string) => add({ remove: id }),
    isUnsaved,
    /** What goes along when the session ends. */
    pack: () => (isUnsaved() ? { name: PARCEL, content: edit.get().steps } : undefined),
    /** Returns what brings them back. */
    dropChanges() {
      const { steps } = edit.get()
      edit.set({ steps: [] })
      return () => keepUnsaved(steps)
    },
  }
}
