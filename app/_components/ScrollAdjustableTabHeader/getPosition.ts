import { enumeration } from '~/types/enumeration'

export const ScrollStateType = enumeration('top', 'bottom', 'inTransit', 'fetchMore')
export type ScrollStateType = keyof typeof ScrollStateType

type Panel = Pick<
  HTMLElement,
  'scrollTop' | 'clientHeight' | 'scrollHeight' | 'children' | 'querySelector' | 'getBoundingClientRect'
> & {
  parentElement: Pick<HTMLElement, 'clientHeight'> | null
}

/** How much of a panel at its top stays empty; its `scrollHeight` doesn't tell. */
function getEmptyHeight(panel: Panel) {
  const { top } = panel.getBoundingClientRect()
  const { children } = panel.querySelector(':scope > [role=tabpanel]:not([hidden])') ?? panel // which is never lower than the panel
  const bottoms = [...children].map((child) => child.getBoundingClientRect().bottom)
  return panel.clientHeight - (Math.max(top, ...bottoms) - top)
}

/** Where a panel is scrolled. */
export function getPosition(panel: Panel): ScrollStateType {
  const { scrollTop, clientHeight, scrollHeight, parentElement } = panel
  const overflow = scrollHeight - clientHeight
  // What just fits once the header has collapsed is never at its top, or the header would open and collapse in turns.
  const slack = (parentElement?.clientHeight ?? 0) - clientHeight
  if (scrollTop <= 0 && (overflow > slack || getEmptyHeight(panel) >= slack)) return ScrollStateType.top
  return scrollTop >= 0.9 * overflow ? ScrollStateType.fetchMore : ScrollStateType.inTransit
}
