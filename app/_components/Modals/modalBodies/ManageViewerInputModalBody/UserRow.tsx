/*
 * Draws the cells of one member and sends the changes made in them. The box and the status field
 * share one path: a complete answer goes into the store of changes at once, then the request is
 * sent, and the store gets either the time of the change or the earlier entry. The row keeps no
 * answer itself; what it shows comes back from the store through `UserList`.
 */
import { capitalize } from 'es-toolkit/string'
import { Checkbox, Select } from 'kits/form-controls/formControlsIndex'
import { getSessionKey } from 'kits/session-native/keyStore'
import { useFailureText } from 'kits/settings-theme/failureText'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { memo } from 'react'
import { RowName } from '~/_components/LongList/RowName'
import type { Answer, ViewerInputOption } from '~/_components/Post/fieldTypes/ViewerInput/ViewerInputOptions'
import { useTranslate } from '~/_translate/useTranslate'
import { useAdminCheckInUser, useAdminSetViewerInput } from '~/graphql/hooks/posts/postsHooksIndex'
import { CHECKED_IN, getRowOptions, getRowValue, type MemberAnswer, type MemberChanges } from './memberRows'

const Status = styled(T7)(({ theme: { color } }) => ({
  color: `color-mix(in srgb, ${color.primary}, ${color.neutral[600]})`,
}))

export interface AnswerSettings {
  postId: number
  /** Those of the dialog. */
  options: ViewerInputOption[]
  /**
   * Stands in the status field for a member who has given no answer. It is only shown, and not
   * sent by itself.
   */
  defaultOption?: Answer
  /**
   * Adds the column with the box. Without it the status field shows the plain answer, even of a
   * member who is checked in.
   */
  addCheckIn?: boolean
  /** The answer of whom a check-in is taken back. */
  checkInReverseStatus?: Answer
}

interface UserRowProps extends AnswerSettings, MemberAnswer {
  userId: number
  displayName: string
  /** Of the account. */
  status?: string | null
  /** A change is on its way to the server. */
  isLocked: boolean
  changes: MemberChanges
}

/** The cells of a member's row. All properties stay the same while nothing changes for this member. */
export const UserRow = memo(function UserRow({
  userId,
  displayName,
  status,
  response,
  checkedIn,
  isLocked,
  changes,
  ...settings
}: UserRowProps) {
  const { postId, options, defaultOption, addCheckIn, checkInReverseStatus = '' } = settings
  const { adminSetViewerInput } = useAdminSetViewerInput({ postId, userId })
  const { adminCheckInUser } = useAdminCheckInUser({ postId, userId })
  const { enqueueError } = useErrorSnackbar()
  const failureText = useFailureText()
  const extraProps = { name: displayName }
  const checkInName = useTranslate({ id: 'check_in_name', defaultText: 'Check in %{name}', extraProps })
  const statusOfName = useTranslate({ id: 'status_of_name', defaultText: 'Status of %{name}', extraProps })

  // An entry without `changedAt` locks the row and counts over any list. With a `changedAt` of 100
  // it still counts over a list asked for at 99, but gives way to one asked for at 100.
  const change = async (answer: MemberAnswer, send: () => Promise<number>) => {
    // `aria-disabled` only announces the lock and doesn't stop a click on the box. A second change
    // would also take the unfinished first one for its `before`.
    if (isLocked) return
    // May be an earlier change that no list knows of yet, so a failure goes back to this entry and
    // not to the list's answer.
    const before = changes.get()[userId]
    // Has to be read before the wait: read after it, the key would be compared with itself.
    const session = getSessionKey()
    changes.set({ [userId]: answer })
    try {
      changes.set({ [userId]: { ...answer, changedAt: await send() } })
    } catch (error) {
      changes.set({ [userId]: before })
      if (getSessionKey() !== session) return // who has signed in since reads nothing of it
      enqueueError(new Error(`${displayName}: ${failureText(error)}`, { cause: error }))
    }
  }
  // Checking in sets the answer as well, to the one that unticking the box leaves behind.
  const checkIn = () => change({ response: checkInReverseStatus, checkedIn: true }, adminCheckInUser)
  // Any answer chosen takes a check-in back. Unticking the box is the same call, with
  // `checkInReverseStatus`.
  const answer = (response: Answer) => change({ response, checkedIn: false }, () => adminSetViewerInput(response))

  return (
    <>
      <td>
        <RowName>{displayName}</RowName>
        {status && status !== 'active' && <Status>{capitalize(status)}</Status>}
      </td>
      {addCheckIn && (
        <td>
          <Checkbox
            tertiary
            noBorder
            fullWidth={false}
            aria-label={checkInName}
            aria-disabled={isLocked}
            checked={checkedIn}
            onChange={(_, isTicked) => (isTicked ? checkIn() : answer(checkInReverseStatus))}
          />
        </td>
      )}
      <td>
        <Select
          aria-label={statusOfName}
          locked={isLocked}
          options={getRowOptions(options, response)}
          value={getRowValue({ response, checkedIn, defaultOption, addCheckIn })}
          onChange={({ target }) => (target.value === CHECKED_IN ? checkIn() : answer(target.value))}
        />
      </td>
    </>
  )
})
