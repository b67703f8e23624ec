import { isEqual, omit, pick } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useEditedCard } from '~/_components/EditedCards/useEditedCard'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { HomePageComponent } from '../HomePageLayout'
import { useHomePageLayout } from './useHomePageLayout'

type Props = HomePageComponent['props']

/**
 * A component whose parts are edited in its place. Changes go into the page at once, so that a save takes them along;
 * "Cancel" takes back those of these keys.
 */
export function useOpenItem(id: string, keys: (keyof Props)[]) {
  const { form } = usePluginSettings()!
  const { changeProps } = useHomePageLayout()
  const { startEditing, endEditing, ...place } = useEditedCard(id)
  /** What this edit has written, and what it has replaced. Else others have written it since. */
  const own = useRef<{ before: Props; now: Props }>(undefined)
  const findOwn = (props: Props) => (isEqual(pick(props, keys), own.current?.now) ? own.current : undefined)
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
      own.current = undefined
      isCancelled.current = false
      startEditing()
    },
    change(update: (before: Props) => Props) {
      if (isCancelled.current) return
      changeProps(id, (props) => {
        const next = { ...props, ...update(props) }
        own.current = { before: findOwn(props)?.before ?? pick(props, keys), now: pick(next, keys) }
        return next
      })
    },
    done: endEditing,
    cancel() {
      isCancelled.current = true
      changeProps(id, (props) => {
        const changed = findOwn(props)
        return changed ? { ...omit(props, keys), ...changed.before } : props
      })
      form.giveWay()
      endEditing()
    },
  }
}
