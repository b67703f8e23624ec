/*
 * Loads the details of one badge and shows its image and name, above a search for its holders and
 * the part that adds new ones. Awaited stands between the query and this content: it gets the
 * state of the request, whether an answer is held, and the loader to show.
 */
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { IconImageSvgPreview } from 'kits/icons/iconIndex'
import { ContentLoader, Skeleton } from 'kits/loaders/loaderIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { Awaited } from '~/_components/ReadFailure/Awaited'
import { Translate } from '~/_translate/Translate'
import { useBadgeDetails } from '~/graphql/hooks/badges'
import { AddBadgeMember } from './AddBadgeMember'
import { BadgeUsersAutocomplete } from './BadgeUsersAutocomplete'

const Heading = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '0.5rem',
  textAlign: 'center',
  overflowWrap: 'anywhere',
})
const loader = (
  <Skeleton text={<Translate id="loading" />}>
    <ContentLoader width="100%" height="14rem" />
  </Skeleton>
)

interface BadgeMemberModalBodyProps extends ModalBodyProps {
  badgeId: number
}

/** Who holds a badge that is given by hand: it is taken from members here, and given to others. */
export default function BadgeMemberModalBody({ badgeId, titleId }: BadgeMemberModalBodyProps) {
  // What isn't named here goes to Awaited as `read`. A hidden text carries titleId until the
  // answer is there and the heading afterwards, so the dialog has a title while it loads.
  const { data: badge, isAnswered, ...read } = useBadgeDetails({ badgeId })
  // Runs before the answer too, so the hook has to supply an object as `data` from the start.
  const { iconUrl, svgIcon, name, memberCount } = badge
  return (
    <BodyColumn>
      {!isAnswered && (
        <span id={titleId} hidden>
          <Translate id="view_members" />
        </span>
      )}
      <Awaited read={read} isHeld={isAnswered} loader={loader}>
        <Heading>
          <IconImageSvgPreview src={iconUrl} svgIcon={svgIcon} size={256} />
          <T4 as="h2" id={titleId}>
            {name}
          </T4>
        </Heading>
        <BadgeUsersAutocomplete badgeId={badgeId} memberCount={memberCount ?? 0} />
        <AddBadgeMember badgeId={badgeId} />
      </Awaited>
    </BodyColumn>
  )
}
