import type { MouseEvent } from 'react'

/** Whether a click is the second one of a double click, or a later one. */
export const isRepeatedClick = ({ detail }: { detail: number }) => detail > 1

/** Whether the click that is under way is a repeated one, for who isn't handed it. */
export const isByRepeatedClick = () =>
  window.event?.type === 'click' && isRepeatedClick(window.event as globalThis.MouseEvent)

/** As `onClickCapture`, where the second press of a double click would hit what has come to its place. */
export const ignoreRepeatedClick = (event: MouseEvent) => {
  if (isRepeatedClick(event)) event.stopPropagation()
}
