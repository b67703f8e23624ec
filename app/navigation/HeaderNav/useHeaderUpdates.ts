import { useCallback, useState } from 'react'
import type { VFrameHandler } from '~/plugins/vFrame/VFrameAction'
import { useVFrame, VFrameAction } from '~/plugins/vFrame/vFrameIndex'

const RIGHT_LOGO = '#rightLogo'

/** Which elements of the header the pages in the client's frames have switched off, and the right logo they have given. */
export function useHeaderUpdates() {
  const [hidden, setHidden] = useState<ReadonlySet<string>>(new Set([RIGHT_LOGO]))
  const [rightLogo, setRightLogo] = useState('')

  const update = useCallback<VFrameHandler<'headerUpdate'>>(({ e }) => {
    const { hide = [], show = [] } = e.data
    setHidden((before) => {
      const next = new Set(before)
      for (const { selector } of hide) next.add(selector)
      for (const { selector } of show) next.delete(selector)
      return next
    })
    const logo = show.findLast(({ selector, html }) => selector === RIGHT_LOGO && html)
    if (logo) setRightLogo(logo.html!)
  }, [])
  useVFrame(VFrameAction.headerUpdate, update)

  return { isShown: (selector: string) => !hidden.has(selector), rightLogo }
}
