import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'
import { useFloatingActionIndicatorContext } from '~/_components/FloatingActionIndicator'
import { Translate } from '~/_translate/Translate'

interface EditingBarOptions {
  onCancel: () => void
  onSave: () => void
  /** Without it, cancelling is all that is offered. */
  isSavable: boolean
}

/** While the element is drawn, the floating bar says that the room is being edited, and offers the ways out. */
export function useEditingBar({ isSavable, ...handlers }: EditingBarOptions) {
  const bar = useFloatingActionIndicatorContext()
  const latest = useLatest(handlers)
  const { setSettings, setIsActive } = bar ?? {}
  const isTaken = bar?.isActive && bar.labelId === 'preview_mode' // by a look at another theme

  useEffect(() => {
    if (isTaken) return
    const cancel = {
      id: 'cancelEdit',
      label: <Translate id="cancel" />,
      extraButtonProps: { secondary: true },
      onClick: () => latest.current.onCancel(),
    }
    const save = { id: 'save', label: <Translate id="save" />, onClick: () => latest.current.onSave() }
    setSettings?.({ labelId: 'edit_room_mode', actions: isSavable ? [cancel, save] : [cancel] })
    setIsActive?.(true)
    return () => setIsActive?.(false)
  }, [isSavable, isTaken, latest, setSettings, setIsActive])
}
