import { decodeReferences } from 'kits/content/decodeReferences'
import { UserAvatar } from 'kits/content/UserAvatar'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { IconCoverComponent } from '~/_components/IconCoverComponent'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useHandleReindex } from '~/_helpers/hooks/useHandleReindex'
import { Translate } from '~/_translate/Translate'
import { useBadgesSettings } from '~/graphql/hooks/settings/featureSwitches'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useProfileContext } from '../ProfileContext'
import { ProfileSubscribeButton } from './ProfileSubscribeButton'
import { useScrollToBadgesContext } from './ScrollToBadgesContext'
import { SendMessageButton } from './SendMessageButton'

const Face = styled('span')({ display: 'flex' })
const Name = styled(T4)({ userSelect: 'text', cursor: 'text' })
/** Begins a line of its own rather than break where there is room for it. */
const Job = styled('span')({ display: 'inline-block' })

function Avatar({ user }: { user: MemberProfile }) {
  const { cdn_url = '' } = useAppSettings()
  const badgesSettings = useBadgesSettings()
  const scrollToBadges = useScrollToBadgesContext()?.scrollToBadges
  const { handleReindex, reindexTypes } = useHandleReindex()
  const offerReindex = (event: MouseEvent) => {
    const extraProps = { type: 'user', name: user.displayName }
    const title = <Translate id="reindex_individual_label" extraProps={extraProps} />
    handleReindex({ event, title, type: reindexTypes.user, id: user.id })
  }
  return (
    <Face onContextMenu={offerReindex}>
      <UserAvatar
        user={user}
        size={80}
        cdnUrl={cdn_url}
        badgesSettings={badgesSettings}
        onBadgeClick={scrollToBadges}
      />
    </Face>
  )
}

/** The head of a profile: who it is, and what the reader can do about this member. */
export function ProfileIconCoverComponent({ user }: { user: MemberProfile }) {
  const { mode, setMode, allowEdit } = useProfileContext()
  const { displayName, backgroundUrl, customFormFields } = user
  const disabled = !!user.disabled
  const isRead = mode === 'view'
  const job = customFormFields?.job_title?.value
  return (
    <IconCoverComponent
      entity="profile"
      backgroundUrl={backgroundUrl}
      displayText={
        // with tabs around it, the profile has its heading above them
        <Name as={allowEdit ? 'span' : 'h1'}>
          {displayName}
          {job && '\u00a0 \u00a0'}
          {job && <Job>{decodeReferences(`(${job})`)}</Job>}
        </Name>
      }
      iconComponent={<Avatar user={user} />}
      actionButtonsComponent={
        isRead &&
        !disabled && (
          <>
            <ShowHideWrapper id="profile-send-private-message">
              <SendMessageButton user={user} />
            </ShowHideWrapper>
            <ProfileSubscribeButton user={user} />
          </>
        )
      }
      showEditButton={allowEdit && isRead}
      onEditClick={() => setMode('edit')}
      disabled={disabled}
      disabledText={<Translate id="user_currently_disabled" defaultText="This member's account is disabled" />}
    />
  )
}
