/*
 * Sends the copy that the sections have put together in the shared store. The button stays
 * disabled until there are a source, a target and all three kinds of permission; a press then
 * awaits the mutation and shows a snackbar after it. A failure skips the snackbar and becomes a
 * toast.
 */
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { Button } from 'kits/buttons/buttonIndex'
import { useStore } from 'kits/react-tools/useStore'
import { Row } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useCopyUserPermissions } from '~/graphql/hooks/user/mutations/useCopyUserPermissions'
import { useCopyUserPermissionsContext, userIdOf } from './CopyUserPermissionsContext'

export function CopyUserPermissionsButton() {
  const copy = useCopyUserPermissionsContext()
  // An empty groupIds or rooms array is truthy, so a source without groups or rooms still counts
  // as complete; undefined does not.
  const isComplete = useStore(
    copy,
    ({ from, to, accountRole, groupIds, rooms }) => !!(from.length && to.length && accountRole && groupIds && rooms),
  )
  const { copyUserPermissions } = useCopyUserPermissions()
  const { run, running } = useAction({ failure: 'toast' })
  const { enqueueSnackbar } = useSnackbar()

  const send = () =>
    run(async () => {
      // Read at the press, so it is the newest state. What is left in permissions is accountRole,
      // groupIds and rooms.
      const { from, to, ...permissions } = copy.get()
      // The button is enabled only with a member in both from and to, hence no undefined id here.
      await copyUserPermissions({ fromUserId: userIdOf(from)!, toUserId: userIdOf(to)!, ...permissions })
      enqueueSnackbar(<Translate id="adding_group_time_disclaimer" />)
    })
  return (
    <Row justify="end">
      {running && <SavingToast message="Copying user permissions..." />}
      <Button
        width="fit-content"
        text={<Translate id="copy_permissions" />}
        rightIcon={faCopy}
        loading={running}
        disabled={!isComplete}
        onClick={send}
      />
    </Row>
  )
}
