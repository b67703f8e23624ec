import { faPalette } from '@fortawesome/free-solid-svg-icons/faPalette'
import GlobalStyles from '@mui/material/GlobalStyles'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useTranslate } from '~/_translate/useTranslate'
import { mayKeepCache } from '~/graphql/client/persistor'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'
import { useEditThemeContext } from '../EditThemeContext'
import { StyledOuterContainer } from '../HeaderNav/styledComponents'
import { ADMIN_BUTTON_SIZE, AdminButton } from './AdminButton'
import { AppSyncActiveButton } from './AppSyncActiveButton'
import { CacheButtons } from './CacheButtons'

/** The menu ends above the buttons. */
const ROOM = { ':root': { '--admin-buttons-height': `${ADMIN_BUTTON_SIZE + 1}rem` } }

/** In a corner of the frame, for the few who look after a tenant. */
export function GlobalAdminButtons() {
  const { adminLevel, username } = useUser().data ?? {}
  const { isDesktop } = useMobileDesktopMedia()
  const { mode, toggleMode } = useEditThemeContext()!
  const editTheme = useTranslate({ id: 'edit_theme', defaultText: 'Edit theme' })
  const mayEditTheme = adminLevel === AdminLevel.super && isDesktop
  const isSupport = username?.toLowerCase() === 'appsupport'
  if (!mayEditTheme && !isSupport && !mayKeepCache()) return null
  return (
    <StyledOuterContainer>
      <GlobalStyles styles={ROOM} />
      {mayEditTheme && (
        <AdminButton icon={faPalette} label={editTheme} isSwitch isSelected={mode === 'edit'} onClick={toggleMode} />
      )}
      {isSupport && <AppSyncActiveButton />}
      {mayKeepCache() && <CacheButtons />}
    </StyledOuterContainer>
  )
}

export default GlobalAdminButtons
