import { LazySvgIcon } from 'kits/icons/LazySvgIcon'
import { lazyPart } from 'kits/loaders/lazyPart'
import { PageLoader } from 'kits/loaders/loaderIndex'
import { useEffect } from 'react'
import { InjectableScript } from '~/plugins/InjectableScript/injectableScriptIndex'
import { useVFrame } from '~/plugins/vFrame/vFrameIndex'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider } from './DrawerContext'
import { HeaderNav, Sidebar } from './frameParts'
import { NavigatorLegacyController } from './NavigatorLegacyController'
import { NavigatorModalController } from './NavigatorModalController'
import { TutorialNavigator } from './TutorialNavigator'
import { VFrameNavigator } from './VFrameNavigator'

/** Header and sidebar come side by side with the frame that holds them, and show together. */
async function loadNavigator() {
  const [navigator] = await Promise.all([import('./SidebarNavigator'), HeaderNav.fetchCode(), Sidebar.fetchCode()])
  return navigator
}
const SidebarNavigator = lazyPart(loadNavigator, <PageLoader />)

/** Fetches the code of frame and screen side by side: drawn one by one, each waits for the one around it. */
export async function fetchFrame(path: string) {
  const screen = import('./SidebarNavigator').then(({ fetchScreen }) => fetchScreen(path))
  const parts = [SidebarNavigator, LazySvgIcon] // nearly every link of the menu has such an icon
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
            <InjectableScript />
          </NavigatorModalController>
        </NavigatorLegacyController>
      </DrawerContextProvider>
    </BlurContextProvider>
  )
}
