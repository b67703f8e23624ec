import { useDebounce } from 'kits/react-tools/useDebounce'
import { useLayoutEffect, useRef, useState } from 'react'

/** The height of a header as it is now, and the lowest that it has had. */
export function useHeaderHeight() {
  const header = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState({ present: 0, lowest: 0 })
  const report = useDebounce(
    (present: number) => setHeight(({ lowest }) => ({ present, lowest: Math.min(lowest, present) })),
    50,
  )

  useLayoutEffect(() => {
    const { offsetHeight } = header.current!
    setHeight({ present: offsetHeight, lowest: offsetHeight })
    const watch = new ResizeObserver(() => report(header.current?.offsetHeight ?? 0))
    watch.observe(header.current!)
    return () => watch.disconnect()
  }, [report])
  return { header, ...height }
}
