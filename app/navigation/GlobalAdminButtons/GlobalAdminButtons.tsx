import { faPalette } from '@fortawesome/free-solid-svg-icons/faPalette'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useTranslate } from '~/_translate/useTranslate'
import { mayKeepCache } from '~/graphql/client/persistor'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { AdminLevel } from '~/types/typesIndex'
import { useEditThemeContext } from '../EditThemeContext'
import { StyledOuterContainer } from '../HeaderNav/styledComponents'
import { AdminButton } from './AdminButton'
import { AppSyncActiveButton } from './AppSyncActiveButton'
import { CacheButtons } from './CacheButtons'

/** In a corner of the frame, for the few who look after a tenant. */
export function GlobalAdminButtons() {
  const { adminLevel, username } = useUser().data ?? {}
  const { isDesktop } = useMobileDesktopMedia()
  const { mode, toggleMode } = useEditThemeContext()!
  const editTheme = useTranslate({ id: 'edit_theme', defaultText: 'Edit theme' })
  return (
    <StyledOuterContainer>
      {adminLevel === AdminLevel.super && isDesktop && (
        <AdminButton icon={faPalette} label={editTheme} isSwitch isSelected={mode === 'edit'} onClick={toggleMode} />
      )}
      {username?.toLowerCase() === 'appsupport' && <AppSyncActiveButton />}
      {mayKeepCache() && <CacheButtons />}
    </StyledOuterContainer>
  )
}

export default GlobalAdminButtons
