import { LazySvgIcon } from 'kits/icons/LazySvgIcon'
import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { useEffect } from 'react'
import { useVFrame } from '~/plugins/vFrame/vFrameIndex'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider } from './DrawerContext'
import { HeaderNav, Sidebar } from './frameParts'
import { NavigatorLegacyController } from './NavigatorLegacyController'
import { NavigatorModalController } from './NavigatorModalController'
import { TutorialNavigator } from './TutorialNavigator'
import { VFrameNavigator } from './VFrameNavigator'

const loadNavigator = () => import('./SidebarNavigator')
const SidebarNavigator = lazyPart(loadNavigator, <Loader size={150} />)

/** Fetches the code of header, sidebar and screen side by side: drawn one by one, each waits for the one around it. */
export async function fetchFrame(path: string) {
  const screen = loadNavigator().then(({ fetchScreen }) => fetchScreen(path))
  const parts = [SidebarNavigator, HeaderNav, Sidebar, LazySvgIcon] // nearly every link of the menu has such an icon
  await Promise.all([screen, ...parts.map(({ fetchCode }) => fetchCode())])
}

/** The root of the signed-in frame. */
export function Navigator() {
  useVFrame()
  useEffect(() => {
    // The phone shell hides its splash screen on it.
    document.dispatchEvent(new CustomEvent('finishedMainAppInit', { detail: {} }))
  }, [])
  return (
    <BlurContextProvider>
      <DrawerContextProvider>
        <NavigatorLegacyController>
          <NavigatorModalController>
            <VFrameNavigator />
            <SidebarNavigator />
            <TutorialNavigator />
          </NavigatorModalController>
        </NavigatorLegacyController>
      </DrawerContextProvider>
    </BlurContextProvider>
  )
}
