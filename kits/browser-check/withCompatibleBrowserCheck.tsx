import { type ComponentType, lazy, Suspense } from 'react'

/**
 * Browsers that call themselves by a dead engine, or lack the newest function that the client starts with: `index.html`
 * asks for it too, since most of them can't even read the client's code.
 */
const isUnsupportedBrowser = () => /MSIE |Trident\/|Edge\//.test(navigator.userAgent) || !('canParse' in URL)

const UnsupportedBrowserWarning = lazy(() => import('./UnsupportedBrowserWarning'))

/** Shows the way to a supported browser in place of the screen, where the client can't run. */
export function withCompatibleBrowserCheck<Props extends object>(Screen: ComponentType<Props>) {
  const isUnsupported = isUnsupportedBrowser()
  return function CompatibleBrowserCheck(props: Props) {
    if (!isUnsupported) return <Screen {...props} />
    return (
      <Suspense fallback={null}>
        <UnsupportedBrowserWarning />
      </Suspense>
    )
  }
}
