/*
 * Lets application administrators see and change a member's alias, apart from the rest of the
 * profile form. `isEditing` and `alias` hold the draft, while the stored alias comes from `user`.
 * An existing alias is shown with a button that asks for confirmation first; a missing one has a
 * button that starts editing at once. Saving goes through a mutation of its own, and until then a
 * changed draft is reported by `useHeldBack`.
 */
import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Button } from 'kits/buttons/buttonIndex'
import { Input } from 'kits/form-controls/Input'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { Row } from 'kits/settings-theme/themeIndex'
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useState } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { MissingValue } from '~/_components/RecordForm/MissingValue'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { Translate } from '~/_translate/Translate'
import { useUpdateUserAlias } from '~/graphql/hooks/user/mutations/useUpdateUserAlias'
import type { MemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useProfileContext } from '../ProfileContext'
import { UserProfileAttribute } from './UserProfileAttribute'

/** The name by which others mention the member. It is stored by itself, and by administrators alone. */
export function EditUserAlias({ user }: { user: MemberProfile }) {
  // Null and undefined count as an empty alias, so an empty field that nobody has touched isn't
  // taken for a change.
  const stored = user.alias ?? ''
  const { isAppAdmin } = useGetMyUserAdminLevel()
  const { updateUserAlias } = useUpdateUserAlias({ userId: user.id })
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const [isEditing, setIsEditing] = useState(false)
  const [alias, setAlias] = useState(stored)
  // Typing `ben` over a stored `ada` makes this true, and typing `ada` again makes it false: the
  // save button goes and nothing is held back any more.
  const isChanged = isEditing && alias !== stored
  useHeldBack(() => {
    if (isChanged) return new MissingValue('alias_not_saved', "The alias isn't saved yet")
  })

  const { form } = useProfileContext()
  // Runs at the first render and whenever the draft stops differing from what is stored. The
  // change itself names no field, so it alters no value of the form.
  useEffect(() => {
    if (!isChanged) form.change(() => ({})) // a save may have said so
  }, [isChanged, form])

  // Fills the draft anew each time: `useState` took `stored` at the first render only, and an
  // earlier draft or a newer alias may have come since.
  const startEditing = () => {
    setAlias(stored)
    setIsEditing(true)
  }
  const askFirst = () =>
    openModal(
      ModalTypes.confirmAction,
      {},
      {
        message: 'Changing user alias may create problems. Are you sure you want to edit ?',
        confirmAction: startEditing,
      },
    )
  const { run, running } = useAction({ failure: 'toast' })
  const save = () =>
    run(async () => {
      const { data } = await updateUserAlias({ alias })
      // An answer without a result counts as a failure too. The throw takes it to the toast and
      // skips the lines below, so the field stays open with the draft in it.
      if (!data?.updateUserAlias) throw new Error('Something went wrong updating user alias.')
      enqueueSnackbar(<Translate id="update_alias_success" />)
      setIsEditing(false)
    })

  // Has to follow the hooks above. Other viewers can't reach `startEditing`, so for them nothing
  // is ever held back.
  if (!isAppAdmin) return null
  if (isEditing)
    return (
      <Row align="end">
        <Input
          autoFocus
          label={<Translate id="alias" />}
          prefix="@"
          value={alias}
          readOnly={running} // it goes with the answer
          onChange={({ target }) => setAlias(target.value)}
        />
        {isChanged && (
          <Button
            tertiary
            withBorder
            width="fit-content"
            rightIcon={faFloppyDisk}
            text={<Translate id="save" />}
            loading={running}
            onClick={save}
          />
        )}
      </Row>
    )
  // Nothing is replaced here, so editing starts without the question that `askFirst` puts.
  if (!stored) return <Button tertiary text={<Translate id="create_user_alias" />} onClick={startEditing} />
  return (
    <Row align="end">
      <UserProfileAttribute icon={faAt} label={<Translate id="tag" />} value={`@${stored}`} />
      <Button secondary width="fit-content" rightIcon={faPen} text={<Translate id="edit" />} onClick={askFirst} />
    </Row>
  )
}
