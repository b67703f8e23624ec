/*
 * Draws one badge of a member as a list item: picture, name, a note where the badge follows from
 * the profile, and buttons. Finding other holders is offered to every viewer, and
 * `ShowHideInProfileButton` checks the viewer's rights itself. Whether the badge can be taken back
 * is decided here, from the viewer's level and the badge's type.
 */
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T6, T7 } from 'kits/settings-theme/themeIndex'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { RemoveBadgeButton } from './RemoveBadgeButton'
import { SearchUsersViaBadgeButton } from './SearchUsersViaBadgeButton'
import { ShowHideInProfileButton } from './ShowHideInProfileButton'

type Award = NonNullable<MemberProfile['badges']>[number]

const Row = styled('li')({ display: 'flex', alignItems: 'center', gap: '0.5rem' })
/**
 * `minWidth: 0` lets the text shrink in the flex row, and `anywhere` breaks a long word, so a long
 * name doesn't push the buttons out.
 */
const Texts = styled('div')({ flex: 1, minWidth: 0, overflowWrap: 'anywhere' })
const Reason = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))
const Buttons = styled('div')({ flex: 'none', display: 'flex', gap: '0.25rem' })

interface ProfileBadgeProps {
  /**
   * Awards may come without a badge; the caller has to leave those out.
   */
  badge: NonNullable<Award['badge']>
  showInProfile: boolean
  userId: number
}

export function ProfileBadge({ badge, showInProfile, userId }: ProfileBadgeProps) {
  // A type other than the two tested below gets neither the note nor the button to take the badge
  // back.
  const { id: badgeId, name, iconUrl, svgIcon, associationType } = badge
  const { isAppAdmin } = useGetMyUserAdminLevel()
  return (
    <Row ref={usePassedFocus<HTMLLIElement>()}>
      <IconImageSvgPreview size={80} src={iconUrl} svgIcon={svgIcon} />
      <Texts>
        <T6 as="div">{name}</T6>
        {associationType === 'user_attribute' && (
          <Reason as="div">
            <Translate id="user_attribute_matched" defaultText="Follows from the profile" />
          </Reason>
        )}
      </Texts>
      <Buttons>
        <SearchUsersViaBadgeButton badgeId={badgeId} />
        <ShowHideInProfileButton {...{ showInProfile, badgeId, userId }} />
        {isAppAdmin && associationType === 'manual' && <RemoveBadgeButton {...{ badgeId, userId }} />}
      </Buttons>
    </Row>
  )
}
