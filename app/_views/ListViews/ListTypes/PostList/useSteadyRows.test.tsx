import { render } from '@testing-library/react'
import { type RefObject, useLayoutEffect } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { useClearOfToasts } from '~/_views/ChatView/Structure/ChatFooter/useClearOfToasts'
import { useSteadyRows } from './useSteadyRows'

const watching = new Set<object>()
class Watch {
  observe = () => watching.add(this)
  disconnect = () => watching.delete(this)
}

interface PartProps {
  useSize: () => RefObject<HTMLDivElement | null>
}
const Part = ({ useSize }: PartProps) => <div ref={useSize()} />

/** Tells how many still measure when the part has gone, and mere effects have not ended. */
function Screen({ isThere, onDrawn, ...part }: PartProps & { isThere: boolean; onDrawn: (count: number) => void }) {
  // Without dependencies it runs on each commit. React has ended the layout effects of a removed
  // child by then, but not necessarily its plain effects.
  useLayoutEffect(() => onDrawn(watching.size))
  return isThere && <Part {...part} />
}

test.each([
  ['numbers above a feed', useSteadyRows],
  ['foot of a chat', useClearOfToasts<HTMLDivElement>],
])('the %s measures nothing in a frame that comes right behind its end', (_, useSize) => {
  vi.stubGlobal('ResizeObserver', Watch)
  onTestFinished(() => void vi.unstubAllGlobals())
  const onDrawn = vi.fn()
  const { rerender } = render(<Screen isThere {...{ useSize, onDrawn }} />)
  rerender(<Screen isThere={false} {...{ useSize, onDrawn }} />)
  // One observer once the part is there, none as soon as it is gone; a cleanup in `useEffect`
  // could still leave one.
  expect(onDrawn.mock.calls).toEqual([[1], [0]])
})
