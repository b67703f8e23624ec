import { useOnChange } from 'kits/react-tools/useOnChange'
import { createContext, useCallback, useContext, useEffect, useState } from 'react'
import type { PluginDetails } from '~/graphql/hooks/plugins/pluginsHooksIndex'

type Ids = ReadonlySet<number>

/** Tells the list that a plugin is being edited; the answer ends that. */
export const EditedPlugins = createContext((_id: number) => () => {})

/** For a card: while it is edited it stays in the list. */
export function useStayWhileEdited(id: number, isEditing: boolean) {
  const stay = useContext(EditedPlugins)
  useEffect(() => (isEditing ? stay(id) : undefined), [stay, id, isEditing])
}

/** The list as it is now, and at their old places those that are edited though a colleague has deleted them. */
function withEdited(now: PluginDetails[], before: PluginDetails[], edited: Ids) {
  const ids = new Set(now.map(({ id }) => id))
  return before.reduce(
    (list, plugin, place) => (edited.has(plugin.id) && !ids.has(plugin.id) ? list.toSpliced(place, 0, plugin) : list),
    now,
  )
}

/** Leaves out what isn't wanted, but nothing on which somebody is at work: it would take what they have typed along. */
export function useListWithEdited(plugins: PluginDetails[], isWanted: (plugin: PluginDetails) => boolean) {
  const [edited, setEdited] = useState<Ids>(new Set())
  const [listed, setListed] = useState(plugins)
  useOnChange(plugins, (now) => setListed((before) => withEdited(now, before, edited)))
  const stay = useCallback((id: number) => {
    setEdited((ids) => new Set(ids).add(id))
    return () => setEdited((ids) => new Set([...ids].filter((other) => other !== id)))
  }, [])
  const present = new Set(plugins)
  return { stay, list: listed.filter((plugin) => edited.has(plugin.id) || (present.has(plugin) && isWanted(plugin))) }
}
