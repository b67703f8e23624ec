import { callOutside } from 'kits/session-native/outsideScripts'
import { useEffect } from 'react'
import { outsideScripts } from '~/config/outsideScripts'
import { addScript } from '../addScript'
import type { ScriptKindProps } from '../ScriptKindProps'

type Call = (...values: unknown[]) => void
interface Pixel extends Call {
  queue: unknown[][]
  /** What the script brings. */
  callMethod?: Call
  push: Call
  loaded: boolean
  version: string
}

/** Keeps calls until the script has come, in the form that it takes them over in. */
function addPixel() {
  const page = window as { fbq?: Pixel; _fbq?: Pixel }
  if (page.fbq || !outsideScripts.facebook) return
  const call: Call = (...values) => (pixel.callMethod ? pixel.callMethod(...values) : pixel.queue.push(values))
  const pixel: Pixel = Object.assign(call, { queue: [], push: call, loaded: true, version: '2.0' })
  page.fbq = pixel
  page._fbq ??= pixel
  void addScript(`${outsideScripts.facebook}/en_US/fbevents.js`)
}

export function FacebookPixel({ typeSpecificProps: { pixelId } }: ScriptKindProps) {
  useEffect(() => {
    addPixel()
    if (!pixelId) return
    callOutside('fbq', 'init', pixelId)
    callOutside('fbq', 'track', 'PageView')
  }, [pixelId])
  return null
}
