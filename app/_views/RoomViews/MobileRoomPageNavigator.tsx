import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useEffect, useEffectEvent } from 'react'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useSplitPaneContext } from '~/navigation/SplitPane'

/** On a phone, some rooms open with their dashboard page instead of their posts. */
export function MobileRoomPageNavigator() {
  const { isMobile } = useMobileDesktopMedia()
  const { room, selectedTab, typeOverride } = useRoomPostListContext()
  const { setShowDetails } = useSplitPaneContext()
  // The room as a whole would do so again whenever something in it changes, as when the member joins it.
  const opening = isMobile && room.typeSpecificProps?.mobileView === 'dashboardPage' && room.id
  const showPage = useEffectEvent(() => {
    if (!selectedTab && !typeOverride) setShowDetails(true) // the address of another tab, or of some posts, asks for that
  })
  useEffect(() => {
    if (opening) showPage()
  }, [opening])
  return null
}
