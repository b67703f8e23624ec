import { useEffect } from 'react'
import { outsideScripts } from '~/config/outsideScripts'
import type { ScriptKindProps } from '../ScriptKindProps'

/** The tag takes its commands from here, before and after it has come, but only as a function's own list of arguments. */
function command(..._: unknown[]) {
  const page = window as { dataLayer?: unknown[] }
  page.dataLayer ??= []
  // biome-ignore lint/complexity/noArguments: as above
  page.dataLayer.push(arguments)
}

export function GooglePixel({ typeSpecificProps, children }: ScriptKindProps) {
  const { pixelId } = typeSpecificProps
  useEffect(() => {
    if (!pixelId) return
    command('js', new Date())
    command('config', pixelId)
  }, [pixelId])
  return children({ src: outsideScripts.googleTag && `${outsideScripts.googleTag}/gtag/js?id=${pixelId || 0}` })
}
