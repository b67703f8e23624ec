import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { SavingToast } from 'kits/toasts/toastIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { HeaderLoadedProfileIcon } from './HeaderLoadedProfileIcon'
import { StyledIcon } from './styledComponents'
import { useHeaderProfileItems } from './useHeaderProfileItems'

const changing = <Translate id="reload_loader" />

export function HeaderProfileIcon() {
  const { data: user, error } = useUser()
  const { items, reloading } = useHeaderProfileItems()
  if (error && !user) return null
  return (
    <>
      {reloading && <SavingToast message={changing} />}
      <ShowHideWrapper id="header-profile-icon">
        {user && !reloading ? <HeaderLoadedProfileIcon user={user} items={items} /> : <StyledIcon icon={faUser} />}
      </ShowHideWrapper>
    </>
  )
}
