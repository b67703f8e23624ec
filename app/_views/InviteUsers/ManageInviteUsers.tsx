/*
 * Draws the rows from the shared context and changes them through functional updates, so that
 * edits and late answers build on the latest list. Rows are found by key, never by position or
 * address. After a send that left text behind, the focus is led to the first row marked invalid.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { useCallback, useEffect, useRef } from 'react'
import { leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import { ExpandedInviteUser } from './ExpandedInviteUser'
import { useInviteUsersContext } from './InviteUsersContext'
import { defaultInviteUser, type InviteUser } from './inviteUser'

const Section = styled('section')({ display: 'grid', gap: '0.5rem' })

/** Who is invited: one row for each. */
export function ManageInviteUsers() {
  const { users, setUsers } = useInviteUsersContext()
  const addButton = useRef<HTMLButtonElement>(null)
  const section = useRef<HTMLElement>(null)
  const hasLeft = users.some(({ isLeft }) => isLeft)
  // Runs when the first leftover appears, not for further ones, so the focus isn't pulled away
  // during corrections. It relies on a leftover row rendering aria-invalid.
  useEffect(() => {
    if (hasLeft) leadTo(section.current!.querySelector<HTMLElement>('[aria-invalid=true]')!)
  }, [hasLeft])

  // One above the highest key in the list: keys 0 and 2 give 3, and an empty list gives 0.
  const add = () =>
    setUsers((before) => [...before, { ...defaultInviteUser, key: Math.max(-1, ...before.map(({ key }) => key)) + 1 }])
  // Takes a function of the row, so an answer can compare itself with the text of now. If the row
  // is gone, nothing changes.
  const change = useCallback(
    (key: number, next: (user: InviteUser) => InviteUser) =>
      setUsers((before) => before.map((user) => (user.key === key ? next(user) : user))),
    [setUsers],
  )
  const remove = useCallback(
    (key: number) => {
      addButton.current?.focus() // the row goes, and the focus with it
      setUsers((before) => before.filter((user) => user.key !== key))
    },
    [setUsers],
  )
  return (
    <Section ref={section}>
      <T4 as="h2">
        <Translate id="enter_email_address" />
      </T4>
      {users.map((user) => (
        <ExpandedInviteUser key={user.key} inviteUser={user} onChange={change} onRemove={remove} />
      ))}
      <Button
        ref={addButton}
        secondary
        width="fit-content"
        text={<Translate id="add_more" />}
        rightIcon={faPlus}
        onClick={add}
      />
    </Section>
  )
}
