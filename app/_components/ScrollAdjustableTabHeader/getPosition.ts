import { enumeration } from '~/types/enumeration'

export const ScrollStateType = enumeration('top', 'bottom', 'inTransit', 'fetchMore')
export type ScrollStateType = keyof typeof ScrollStateType

type Panel = Pick<HTMLElement, 'scrollTop' | 'clientHeight' | 'scrollHeight'> & {
  parentElement: Pick<HTMLElement, 'clientHeight'> | null
}

/** Where a panel is scrolled. */
export function getPosition({ scrollTop, clientHeight, scrollHeight, parentElement }: Panel): ScrollStateType {
  const overflow = scrollHeight - clientHeight
  const headerHeight = (parentElement?.clientHeight ?? 0) - clientHeight
  // What would fit in the header's room never counts as being at the top; `isHeaderOpen` doesn't depend on that.
  if (scrollTop <= 0 && (overflow > headerHeight || overflow <= 0)) return ScrollStateType.top
  return scrollTop >= 0.9 * overflow ? ScrollStateType.fetchMore : ScrollStateType.inTransit
}
