import { useOnChange } from 'kits/react-tools/useOnChange'
import { createContext, useCallback, useContext, useEffect, useState } from 'react'

/** Entries that aren't stored yet have texts of the client's own. */
type Id = number | string
type Ids = ReadonlySet<Id>

/** Tells the list that an entry is being edited; the answer ends that. */
export const EditedCards = createContext((_id: Id) => () => {})

/** For a card: while it is edited it stays in the list. */
export function useStayWhileEdited(id: Id, isEditing: boolean) {
  const stay = useContext(EditedCards)
  useEffect(() => (isEditing ? stay(id) : undefined), [stay, id, isEditing])
}

/** The list as it is now, and at their old places those that are edited though a colleague has deleted them. */
function withEdited<Entry extends { id: Id }>(now: Entry[], before: Entry[], edited: Ids) {
  const ids = new Set(now.map(({ id }) => id))
  return before.reduce(
    (list, entry, place) => (edited.has(entry.id) && !ids.has(entry.id) ? list.toSpliced(place, 0, entry) : list),
    now,
  )
}

/** Leaves out what isn't wanted, but nothing on which somebody is at work: it would take what they have typed along. */
export function useListWithEdited<Entry extends { id: Id }>(entries: Entry[], isWanted: (entry: Entry) => boolean) {
  const [edited, setEdited] = useState<Ids>(new Set())
  const [listed, setListed] = useState(entries)
  useOnChange(entries, (now) => setListed((before) => withEdited(now, before, edited)))
  const stay = useCallback((id: Id) => {
    setEdited((ids) => new Set(ids).add(id))
    return () => setEdited((ids) => new Set([...ids].filter((other) => other !== id)))
  }, [])
  const present = new Set(entries)
  return { stay, list: listed.filter((entry) => edited.has(entry.id) || (present.has(entry) && isWanted(entry))) }
}
