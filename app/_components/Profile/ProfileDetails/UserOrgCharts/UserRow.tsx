/*
 * Draws one person next to a member in the org chart: a button that opens that person's profile
 * and, in edit mode, another that dissolves the tie between the two. The removal goes through an
 * action that reports a failure as a toast and marks the row busy meanwhile, which the row's
 * styling turns into half opacity. The row keeps no list of its own, so what is drawn depends on
 * the props it is given.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Button } from 'kits/buttons/buttonIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'
import { ProfileIcon } from '~/_components/User'
import { useTranslate } from '~/_translate/useTranslate'
import { useRemoveUserFromManagerInOrgCharts } from '~/graphql/hooks/user/mutations/useRemoveUserFromManagerInOrgCharts'
import type { ChartedUser } from './ChartedUser'

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  transition: 'opacity 150ms',
  '&[aria-busy=true]': { opacity: 0.5 },
})
/**
 * Without the zero minimum width a long name could not shrink within the flex row and would push
 * the remove button aside.
 */
const Person = styled('button')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minWidth: 0,
  minHeight: '2.5rem',
  padding: 0,
  border: 0,
  background: 'none',
  color: 'inherit',
  textAlign: 'start',
  overflowWrap: 'anywhere',
  cursor: 'pointer',
  '@media (hover: hover)': { '&:hover': { textDecoration: 'underline' } },
})

interface UserRowProps {
  user: ChartedUser
  editMode: boolean
  /** Of the member whose profile it is, who reports to this one otherwise. */
  isManager: boolean
  /**
   * The other end of the tie, not the person drawn in this row.
   */
  currentUserId: number
}

/** Somebody from above or below a member in the organisation. */
export function UserRow({ user, editMode, isManager, currentUserId }: UserRowProps) {
  const { openUserProfileModal } = useOpenUserProfileModal()
  const { removeUserFromManagerInOrgCharts } = useRemoveUserFromManagerInOrgCharts()
  const { run, running } = useAction({ failure: 'toast' })
  const row = usePassedFocus<HTMLDivElement>()
  const remove = useTranslate({
    id: 'remove_name',
    defaultText: 'Remove %{name}',
    extraProps: { name: user.displayName },
  })
  // The mutation needs to know who is above whom. On the profile of member 2, a row for person 7
  // gives manager 7 and user 2 if 7 is the manager, but manager 2 and user 7 if 7 reports to the
  // member.
  const [managerUserId, userId] = isManager ? [user.id, currentUserId] : [currentUserId, user.id]
  return (
    <Row ref={row} aria-busy={running}>
      <Person type="button" onClick={() => openUserProfileModal({ userId: user.id })}>
        <ProfileIcon user={user} size={32} />
        <T6>{user.displayName}</T6>
      </Person>
      {editMode && (
        <Button
          tertiary
          width="2.5rem"
          rightIcon={faXmark}
          title={remove}
          aria-label={remove}
          onClick={() => run(() => removeUserFromManagerInOrgCharts({ managerUserId, userId }))}
        />
      )}
    </Row>
  )
}
