import { faArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft'
import { faBars } from '@fortawesome/free-solid-svg-icons/faBars'
import { useLocationChangeActions } from '~/_helpers/location/useLocationChangeActions'
import { useTranslate } from '~/_translate/useTranslate'
import { useDrawerContext } from '../DrawerContext'
import { useSplitPaneContext } from '../SplitPane'
import { IconContainer } from './IconContainer'
import { StyledIcon } from './styledComponents'

/** Opens and closes the sidebar; on a phone that shows details, it leads back to their list instead. */
export function MobileNavMenu() {
  const { isMobile, isSidebarOpen, toggleSidebar, handleHeaderNavClickAction } = useDrawerContext()!
  const { showDetails, setShowDetails } = useSplitPaneContext()
  const isBack = isMobile && showDetails
  const menu = useTranslate({ id: 'menu', defaultText: 'Menu' })
  const back = useTranslate({ id: 'back_to_list', defaultText: 'Back to the list' })

  const showList = () => setShowDetails(false)
  // At once: the step back has taken the details away, and others would slide out in their place.
  useLocationChangeActions({ backAction: isBack ? () => setShowDetails(false, false) : undefined })

  return (
    <IconContainer>
      <StyledIcon
        icon={isBack ? faArrowLeft : faBars}
        label={isBack ? back : menu}
        aria-expanded={isBack ? undefined : isSidebarOpen}
        onClick={(event) => handleHeaderNavClickAction(event, isBack ? showList : toggleSidebar())}
      />
    </IconContainer>
  )
}
