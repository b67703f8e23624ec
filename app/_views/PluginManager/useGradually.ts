import { useKept } from 'kits/react-tools/useKept'
import { startTransition, useEffect, useState } from 'react'

const STEP = 15

/** Some tenants have hundreds of plugins. So many cards more are drawn at a time, and typing goes on between them. */
export function useGradually<Item extends { id: number }>(list: Item[]) {
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set())
  let room = STEP
  const shown = list.filter(({ id }) => drawn.has(id) || room-- > 0)
  const ids = useKept(shown.map(({ id }) => id))
  useEffect(() => startTransition(() => setDrawn(new Set(ids))), [ids])
  return useKept(shown)
}
