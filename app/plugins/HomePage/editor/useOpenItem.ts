import { pick } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useEditedCard } from '~/_components/EditedCards/useEditedCard'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { HomePageComponent } from '../HomePageLayout'
import { useHomePageLayout } from './useHomePageLayout'
import type { ItemProps } from './withBuildComponentWrapper'

type Props = HomePageComponent['props']

/**
 * A component whose parts are edited in its place. Changes go into the page at once, so that a save takes them along;
 * "Cancel" puts back what stood there under these keys.
 */
export function useOpenItem<Key extends keyof Props>(item: ItemProps, keys: Key[]) {
  const { form } = usePluginSettings()!
  const { changeProps } = useHomePageLayout()
  const { startEditing, endEditing, ...place } = useEditedCard(item.id)
  const before = useRef<Props>({})
  /** What fields hand over as they go counts no more then. */
  const isCancelled = useRef(false)

  const isSaving = useStore(form, (state) => state.isSaving)
  const endOnceSaved = useEffectEvent(() => {
    if (place.isEditing && !form.isChanged()) endEditing()
  })
  useEffect(() => {
    if (!isSaving) endOnceSaved()
  }, [isSaving])

  return {
    ...place,
    edit() {
      before.current = pick(item, keys)
      isCancelled.current = false
      startEditing()
    },
    change: (update: (before: Props) => Props) => {
      if (!isCancelled.current) changeProps(item.id, update)
    },
    isCancelled: () => isCancelled.current,
    done: endEditing,
    cancel() {
      isCancelled.current = true
      changeProps(item.id, () => before.current)
      endEditing()
    },
  }
}
