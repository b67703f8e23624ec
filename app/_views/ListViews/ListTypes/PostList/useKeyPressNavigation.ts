import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { asksBefore } from 'kits/router/LeaveGate'
import { useRouteParams } from 'kits/router/Switch'
import { useEffect } from 'react'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { useLocalReadPostContext } from '~/navigation/LocalReadPostContext'

/** What has a use of its own for the arrow keys, or lies over the list. */
const ARROW_KEY_USERS = [
  'input, select, textarea, audio, video, dialog, [contenteditable], [aria-haspopup], #right-drawer',
  ...['menu', 'listbox', 'tablist', 'radiogroup', 'slider', 'tree', 'grid', 'dialog'].map((role) => `[role=${role}]`),
].join()
/** Who has just pressed one reads or edits there: another post would take that away. Those of the list's rows are none. */
const CONTROLS = 'a, button, summary, [role=button], [role=link]'

/** Keeps the open row in view, and the focus on it if a row has it. */
function follow(row: Element | undefined) {
  if (!row) return
  row.scrollIntoView({ block: 'nearest' })
  if (row.parentElement?.contains(document.activeElement)) row.querySelector('button')?.focus({ preventScroll: true })
}

/** While a post of the list is open, the arrow keys up and down open the one before and the one after it. */
export function useKeyPressNavigation({ postList = [] }: { postList?: readonly { id: number }[] }) {
  const history = useHistory()
  const { postId } = useRouteParams()
  const { addReadPostId } = useLocalReadPostContext() ?? {}
  const { panel } = useScrollContext()
  const latest = useLatest({ postList, postId, addReadPostId })

  useEffect(() => {
    const handleKey = (event: KeyboardEvent) => {
      const { key, target, altKey, ctrlKey, metaKey, shiftKey } = event
      const { postList, postId, addReadPostId } = latest.current
      if ((key !== 'ArrowUp' && key !== 'ArrowDown') || !postId || !postList.length) return
      if (altKey || ctrlKey || metaKey || shiftKey) return
      const rows = panel.current?.querySelector('[data-rows]')
      const focused = target as Element
      const isInRows = rows?.contains(focused)
      if (focused.closest?.(ARROW_KEY_USERS) || (focused.closest?.(CONTROLS) && !isInRows)) return
      addReadPostId?.(postId)
      const at = postList.findIndex(({ id }) => `${id}` === postId)
      const nextAt = at + (key === 'ArrowUp' ? -1 : 1)
      const next = at < 0 ? undefined : postList[nextAt]
      if (!next) return
      const { location } = history
      // The last one: a room may have the number of its post.
      const start = location.pathname.slice(0, location.pathname.lastIndexOf(`/${postId}`))
      const pathname = `${start}/${next.id}`
      // Who scrolls through what they are writing doesn't want to leave it.
      if (!isInRows && asksBefore({ ...location, pathname })) return
      history.push(pathname + location.search)
      follow(rows?.children[nextAt])
    }
    window.addEventListener('keydown', handleKey, { capture: true })
    return () => window.removeEventListener('keydown', handleKey, { capture: true })
  }, [history, latest, panel])
}
