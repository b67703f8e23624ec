import { type ComponentType, lazy, Suspense } from 'react'
import { isUnsupportedBrowser } from './isUnsupportedBrowser'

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
