import { useCallback, useState } from 'react'
import type { HeaderUpdateMessage, VFrameHandler } from '~/plugins/vFrame/VFrameAction'
import { useVFrame, VFrameAction } from '~/plugins/vFrame/vFrameIndex'

const RIGHT_LOGO = '#rightLogo'

const selectorsOf = (list: HeaderUpdateMessage['hide']) => list?.map(({ selector }) => selector) ?? []

/** Which elements of the header the pages in the client's frames have switched off, and the right logo they have given. */
export function useHeaderUpdates() {
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set([RIGHT_LOGO]))
  const [rightLogo, setRightLogo] = useState('')

  const update = useCallback<VFrameHandler<'headerUpdate'>>(({ e }) => {
    // Read before the state changes: what a page got wrong ends here then, and not in the drawing of the header.
    const hide = selectorsOf(e.data.hide)
    const show = selectorsOf(e.data.show)
    const logo = e.data.show?.findLast(({ selector, html }) => selector === RIGHT_LOGO && html)
    setHidden((before) => new Set([...before, ...hide].filter((selector) => !show.includes(selector))))
    if (logo) setRightLogo(`${logo.html}`)
  }, [])
  useVFrame(VFrameAction.headerUpdate, update)

  return { isShown: (selector: string) => !hidden.has(selector), rightLogo }
}
