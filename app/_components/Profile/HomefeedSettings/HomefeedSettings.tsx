import { InformationLabel } from '~/_components/FormElements/InformationLabel'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { HomefeedListSwitchSetting } from '../HomefeedListSwitchSetting'
import { SettingsTab } from '../SettingsTab'
import { HomefeedRoomSettings } from './HomefeedRoomSettings'

/** What a member's home shows. The rooms in it are for the member alone to choose. */
export function HomefeedSettings({ user: { id: userId } }: { user: Pick<MemberProfile, 'id'> }) {
  const { data: viewer } = useUser()
  const warning = <Translate id="room_homefeed_setting_warning" />
  return (
    <SettingsTab title={warning}>
      <HomefeedListSwitchSetting type="postList" userId={userId} />
      {viewer?.id === userId ? <HomefeedRoomSettings /> : <InformationLabel text={warning} />}
    </SettingsTab>
  )
}
