import { lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { useEffect } from 'react'
import { useVFrame } from '~/plugins/vFrame/vFrameIndex'
import { BlurContextProvider } from './BlurContext'
import { DrawerContextProvider } from './DrawerContext'
import { NavigatorLegacyController } from './NavigatorLegacyController'
import { NavigatorModalController } from './NavigatorModalController'
import { TutorialNavigator } from './TutorialNavigator'
import { VFrameNavigator } from './VFrameNavigator'

const SidebarNavigator = lazyPart(() => import('./SidebarNavigator'), <Loader size={150} />)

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
