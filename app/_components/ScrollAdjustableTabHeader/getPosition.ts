import { enumeration } from '~/types/enumeration'

export const ScrollStateType = enumeration('top', 'bottom', 'inTransit', 'fetchMore')
export type ScrollStateType = keyof typeof ScrollStateType

type Panel = Pick<HTMLElement, 'scrollTop' | 'clientHeight' | 'scrollHeight'> & {
  parentElement: Pick<HTMLElement, 'clientHeight'> | null
}

/** Where a panel is scrolled. */
export function getPosition({ scrollTop, clientHeight, scrollHeight, parentElement }: Panel): ScrollStateType {
  const overflow = scrollHeight - clientHeight
  // What just fits once the header has collapsed is never at its top, or the header would open and collapse in turns.
  const slack = (parentElement?.clientHeight ?? 0) - clientHeight
  if (scrollTop <= 0 && overflow > slack) return ScrollStateType.top
  return scrollTop >= 0.9 * overflow ? ScrollStateType.fetchMore : ScrollStateType.inTransit
}
