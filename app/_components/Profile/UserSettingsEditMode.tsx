import { faBell } from '@fortawesome/free-solid-svg-icons/faBell'
import { faGear } from '@fortawesome/free-solid-svg-icons/faGear'
import { faHouse } from '@fortawesome/free-solid-svg-icons/faHouse'
import { faMobileScreen } from '@fortawesome/free-solid-svg-icons/faMobileScreen'
import { faRss } from '@fortawesome/free-solid-svg-icons/faRss'
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import type { IconDefinition } from 'kits/icons/glyphs/IconDefinition'
import { Icon } from 'kits/icons/Icon'
import { lazyPart } from 'kits/loaders/lazyPart'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ScrollAdjustableTabHeader } from '~/_components/ScrollAdjustableTabHeader'
import { type Phrase, useTranslate } from '~/_translate/useTranslate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { locationHash } from './locationHash'
import { useProfileContext } from './ProfileContext'
import { ProfileDetails } from './ProfileDetails'
import { SettingsLoader } from './SettingsTab'

const Header = styled('div')({ display: 'flex', alignItems: 'center', padding: '0 0.5rem' })
const Name = styled(T4)({
  minWidth: 0,
  padding: '0.25rem 0',
  overflowWrap: 'anywhere',
  userSelect: 'text',
  cursor: 'text',
})

const HomefeedSettings = lazyPart(
  async () => ({ default: (await import('./HomefeedSettings/HomefeedSettings')).HomefeedSettings }),
  <SettingsLoader />,
)
const NotificationsSettings = lazyPart(
  async () => ({ default: (await import('./NotificationsSettings/NotificationsSettings')).NotificationsSettings }),
  <SettingsLoader />,
)
const SubscriptionsSettings = lazyPart(
  async () => ({ default: (await import('./SubscriptionsSettings/SubscriptionsSettings')).SubscriptionsSettings }),
  <SettingsLoader />,
)
const AccountSettings = lazyPart(
  async () => ({ default: (await import('./AccountSettings/AccountSettings')).AccountSettings }),
  <SettingsLoader />,
)
const MobileSettings = lazyPart(
  async () => ({ default: (await import('./MobileSettings/MobileSettings')).MobileSettings }),
  <SettingsLoader />,
)

function TabIcon({ icon, ...phrase }: { icon: IconDefinition } & Phrase) {
  const name = useTranslate(phrase)
  return <Icon size={2} icon={icon} label={name} title={name} />
}

/** The profile with the settings of its member, for those who may change them. */
export function UserSettingsEditMode({ user }: { user: MemberProfile }) {
  const { mode, tab, showTab, isHomefeedTabKept } = useProfileContext()
  const { data: viewer } = useUser()
  const isOnOwnPhone = isNativeShell() && viewer?.id === user.id
  const tabOf = (id: string, hash: string, label: ReactNode, component: ReactNode) => ({
    id,
    label,
    component,
    onClick() {
      showTab(hash)
      return false // what it shows now selects it
    },
  })

  return (
    <ScrollAdjustableTabHeader
      tertiary
      headerComponent={
        <Header>
          <Icon icon={faUser} />
          <Name as="h1">{user.displayName}</Name>
        </Header>
      }
      defaultSelected={tab === '#mobile' && !isOnOwnPhone ? 0 : (locationHash[tab] ?? 0)}
      tabs={[
        {
          ...tabOf(
            'user-profile',
            '#details',
            <TabIcon icon={faUser} id="profile" defaultText="Profile" />,
            <ProfileDetails user={user} />,
          ),
          isKept: mode === 'edit',
        },
        {
          ...tabOf(
            'homefeed-settings',
            '#homefeed',
            <TabIcon icon={faHouse} id="homefeed_settings" defaultText="Home feed" />,
            <HomefeedSettings user={user} />,
          ),
          isKept: isHomefeedTabKept,
        },
        tabOf(
          'notification-settings',
          '#notifications',
          <TabIcon icon={faBell} id="notification_settings" defaultText="Notifications" />,
          <NotificationsSettings user={user} />,
        ),
        tabOf(
          'subscription-settings',
          '#subscriptions',
          <TabIcon icon={faRss} id="sub_settings_header" defaultText="Subscriptions" />,
          <SubscriptionsSettings user={user} />,
        ),
        tabOf(
          'user-settings',
          '#settings',
          <TabIcon icon={faGear} id="account_settings" defaultText="Account" />,
          <AccountSettings user={user} />,
        ),
        ...(isOnOwnPhone
          ? [
              tabOf(
                'mobile-settings',
                '#mobile',
                <TabIcon icon={faMobileScreen} id="mobile_settings" defaultText="Phone" />,
                <MobileSettings />,
              ),
            ]
          : []),
      ]}
    />
  )
}
