import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { faMoon } from '@fortawesome/free-solid-svg-icons/faMoon'
import { faRightFromBracket } from '@fortawesome/free-solid-svg-icons/faRightFromBracket'
import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { faSun } from '@fortawesome/free-solid-svg-icons/faSun'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { useHistory } from 'kits/router/AppRouter'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useDarkMode } from 'kits/settings-theme/themeIndex'
import { type MouseEvent, useMemo } from 'react'
import { generatePath } from 'react-router'
import { type DropDownMenuItem, DropDownMenuItemType } from '~/_components/Buttons'
import { useStartAsOther } from '~/_components/Profile/useStartAsOther'
import { LiveProfileIcon, ProfileIcon } from '~/_components/User'
import { Translate } from '~/_translate/Translate'
import { useSwitchBackUser } from '~/graphql/hooks/user/mutations/useSwitchBackUser'
import { useSwitchUser } from '~/graphql/hooks/user/mutations/useSwitchUser'
import { useIsLoggedInAs } from '~/graphql/hooks/user/query/useIsLoggedInAs'
import { useManagers } from '~/graphql/hooks/user/query/useManagers'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useDrawerContext } from '../DrawerContext'
import { routes } from '../routes'
import { useSetActivityStatusItems } from './useSetActivityStatusItems'

const OwnIcon = () => {
  const { data: user } = useUser()
  return user && <LiveProfileIcon user={user} size={26} />
}

/** The accounts that the member may act as. Their pictures keep their identity while the menu is built anew. */
function useManagerItems(switchUser: (account: { userId: number }) => unknown) {
  const { data: managers } = useManagers()
  const icons = useMemo(() => managers.map((manager) => () => <ProfileIcon user={manager} size={26} />), [managers])
  return managers.map(
    ({ id, displayName }, place): DropDownMenuItem => ({
      id,
      label: <span style={{ display: 'block', marginLeft: '0.25rem' }}>{displayName}</span>,
      icon: faUser,
      iconComponent: icons[place],
      onClick: () => void switchUser({ userId: id }),
    }),
  )
}

/** The rows of the profile menu. While `reloading`, the client goes over to another account. */
export function useHeaderProfileItems() {
  const history = useHistory()
  const { dark_mode_available } = useAppSettings()
  const [isDark, setDark] = useDarkMode()
  const { data: user } = useUser()
  const { toggleSidebar, handleHeaderNavClickAction, leaveRightDrawer } = useDrawerContext()!
  const { activityStatusItems } = useSetActivityStatusItems()
  const isLoggedInAs = Boolean(useIsLoggedInAs())
  const switching = useSwitchUser({ startAt: useStartAsOther() })
  const switchingBack = useSwitchBackUser()
  const managerItems = useManagerItems(switching.lazySwitchUser)

  const goTo = (path: string) => (event: MouseEvent) =>
    handleHeaderNavClickAction(event, () => {
      history.push(path)
      toggleSidebar(false)(event)
    })
  const logOut = (event: MouseEvent) =>
    leaveRightDrawer(() => {
      history.replace(routes.logout)
      toggleSidebar(false)(event)
    })

  const items: DropDownMenuItem[] = [
    {
      id: 'myProfile',
      label: <Translate id="my_profile" />,
      icon: faUser,
      iconComponent: user && OwnIcon,
      onClick: (event) => user && goTo(generatePath(routes.profile, { userId: `${user.id}` }))(event),
    },
    ...activityStatusItems,
  ]
  if (dark_mode_available)
    items.push({
      id: 'darkMode',
      label: <Translate id={isDark ? 'switch_to_light_mode' : 'switch_to_dark_mode'} />,
      icon: isDark ? faSun : faMoon,
      onClick: () => setDark(isDark ? 0 : 1),
    })
  items.push(
    {
      id: 'subscriptions',
      label: <Translate id="subscriptions" />,
      icon: faRss,
      iconInCircle: true,
      onClick: goTo(routes.subscribed),
    },
    {
      id: 'notifications',
      label: <Translate id="notifications" />,
      icon: faBell,
      iconInCircle: true,
      onClick: goTo(routes.profileNotifications),
    },
  )
  if (isLoggedInAs || managerItems.length)
    items.push({ id: 'divider', type: DropDownMenuItemType.divider, label: <Translate id="switch_user" /> })
  if (isLoggedInAs)
    items.push({
      id: 'switchBack',
      label: <Translate id="switch_back" />,
      icon: faRotateLeft,
      iconInCircle: true,
      onClick: () => void switchingBack.switchBackUser(),
    })
  items.push(...managerItems, {
    id: 'logout',
    label: <Translate id="logout" />,
    icon: faRightFromBracket,
    iconInCircle: true,
    onClick: logOut,
  })
  return { items, reloading: switching.loading || switchingBack.loading }
}
