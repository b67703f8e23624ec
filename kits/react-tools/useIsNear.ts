import { type RefObject, useEffect, useState } from 'react'

/** Whether the element has come near the window, for what needn't be fetched before. */
export function useIsNear(element: RefObject<Element | null>) {
  const [isNear, setIsNear] = useState(false)
  useEffect(() => {
    if (isNear) return
    const watch = new IntersectionObserver((reports) => setIsNear(reports.at(-1)!.isIntersecting), {
      rootMargin: '50% 0%',
    })
    watch.observe(element.current!)
    return () => watch.disconnect()
  }, [element, isNear])
  return isNear
}
