import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'
import { type FloatingActionSettings, useFloatingActionIndicatorContext } from './FloatingActionIndicatorContext'

interface FloatingBar extends Required<FloatingActionSettings> {
  isShown?: boolean
}

/** Who looks at another theme keeps the bar, whatever else they open. */
const PREVIEW = 'preview_mode'

/** While the element is drawn, the floating bar names the mode and offers the ways out: the same ones for the same ids, until one is locked or at work. */
export function useFloatingBar({ labelId, actions, isShown = true }: FloatingBar) {
  const bar = useFloatingActionIndicatorContext()
  const latest = useLatest(actions)
  const { setSettings, setIsActive } = bar ?? {}
  const isTaken = bar?.isActive && bar.labelId === PREVIEW && labelId !== PREVIEW
  const isWanted = isShown && !isTaken
  const ids = actions
    .map(({ id, extraButtonProps: { disabled, loading } = {} }) => `${id} ${!!disabled} ${!!loading}`)
    .join()

  // biome-ignore lint/correctness/useExhaustiveDependencies: other ids are other actions
  useEffect(() => {
    if (!isWanted) return
    const runLatest = (id: string) => latest.current.find((action) => action.id === id)?.onClick?.()
    setSettings?.({
      labelId,
      actions: latest.current.map((action) => ({ ...action, onClick: () => runLatest(action.id) })),
    })
    setIsActive?.(true)
    return () => setIsActive?.(false)
  }, [labelId, ids, isWanted, latest, setSettings, setIsActive])
}
