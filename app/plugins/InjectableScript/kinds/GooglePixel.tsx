import { useEffect } from 'react'
import { outsideScripts } from '~/config/outsideScripts'
import type { ScriptKindProps } from '../ScriptKindProps'

/** The tag takes its commands from here, before and after it has come. */
const page = window as { dataLayer?: unknown[] }

/** The tag knows a command only by a function's own list of arguments. */
function command(..._: unknown[]) {
  // biome-ignore lint/complexity/noArguments: as above
  page.dataLayer?.push(arguments)
}

export function GooglePixel({ typeSpecificProps, children }: ScriptKindProps) {
  const { pixelId } = typeSpecificProps
  useEffect(() => {
    page.dataLayer ??= [] // a tag without an id comes, too
    if (!pixelId) return
    command('js', new Date())
    command('config', pixelId)
  }, [pixelId])
  return children({ src: outsideScripts.googleTag && `${outsideScripts.googleTag}/gtag/js?id=${pixelId || 0}` })
}
