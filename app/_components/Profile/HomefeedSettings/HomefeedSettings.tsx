import { InformationLabel } from '~/_components/FormElements/InformationLabel'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { HomefeedListSwitchSetting } from '../HomefeedListSwitchSetting'
import { SettingsTab } from '../SettingsTab'
import { HomefeedRoomSettings } from './HomefeedRoomSettings'
import { PersonalHomefeedApps } from './PersonalHomefeedApps/PersonalHomefeedApps'

/** What a member's home shows. The apps and rooms in it are for the member alone to choose. */
export function HomefeedSettings({ user: { id: userId } }: { user: Pick<MemberProfile, 'id'> }) {
  const { data: viewer } = useUser()
  const warning = <Translate id="room_homefeed_setting_warning" />
  const isOwn = viewer?.id === userId
  return (
    <>
      {isOwn && <PersonalHomefeedApps />}
      <SettingsTab title={warning}>
        <HomefeedListSwitchSetting type="postList" userId={userId} />
        {isOwn ? <HomefeedRoomSettings /> : <InformationLabel text={warning} />}
      </SettingsTab>
    </>
  )
}
