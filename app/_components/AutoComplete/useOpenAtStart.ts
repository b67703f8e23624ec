import { type RefObject, useEffect } from 'react'

/** Opens a picker's list by itself, once what its field may slide in with has come to rest: the list wouldn't follow. */
export function useOpenAtStart(frame: RefObject<HTMLElement | null>, isWanted: boolean, open: () => void) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is wanted at first counts
  useEffect(() => {
    if (!isWanted) return
    let isGone = false
    const isAround = ({ effect }: Animation) => !!(effect as KeyframeEffect | null)?.target?.contains(frame.current)
    const slides = (document.getAnimations?.() ?? []).filter((each) => 'transitionProperty' in each && isAround(each))
    void Promise.allSettled(slides.map(({ finished }) => finished)).then(() => !isGone && open())
    return () => {
      isGone = true
    }
  }, [])
}
