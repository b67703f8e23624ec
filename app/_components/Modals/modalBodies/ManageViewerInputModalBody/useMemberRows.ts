import { useState } from 'react'
import type { ViewerInputStats } from '~/graphql/hooks/posts/postsHooksIndex'
import { type MemberChanges, renewRows } from './memberRows'

/** The members of a list, also when it is read anew. */
export function useMemberRows(stats: ViewerInputStats, changes: MemberChanges) {
  const [held, setHeld] = useState(() => ({ stats, rows: renewRows([], stats, {}) }))
  if (held.stats === stats) return held.rows
  const rows = renewRows(held.rows, stats, changes.get())
  setHeld({ stats, rows })
  return rows
}
