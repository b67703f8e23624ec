/*
 * Looks up which of the given addresses belong to disabled members and asks about each in turn. A
 * prompt is wrapped in a promise, so the loop goes on only after an answer. Cancelling counts as
 * an answer like confirming, and the caller isn't told which it was.
 */
import { delay } from 'es-toolkit/promise'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useReactivateUser } from '~/graphql/hooks/user/mutations/useReactivateUser'
import { useUsersByEmails } from '~/graphql/hooks/user/query/useUsersByEmails'
import { answered } from '~/graphql/polyfill/useChange'

type Member = Awaited<ReturnType<ReturnType<typeof useUsersByEmails>['getUsersByEmails']>>[number]

/** Offers to reactivate those of the invited who are disabled members, one after another, and ends with the last answer. */
export function useCheckForDisabledUsers() {
  const { getUsersByEmails } = useUsersByEmails({ fetchPolicy: 'network-only' })
  const { reactivateUser } = useReactivateUser()
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()

  // Settles only through a successful confirm or a cancel. The close button is hidden because
  // closing without either would leave the loop waiting for good.
  const offerReactivation = ({ id, email, displayName }: Member) =>
    new Promise<void>((resolve) => {
      openModal(
        ModalTypes.confirmAction,
        { title: <Translate id="reactivate_user" />, permanent: true, hideCloseButton: true },
        {
          message: <Translate id="reactivate_user_email_confirmation" extraProps={{ email, name: displayName }} />,
          async confirmAction() {
            // Throws if the member is still disabled afterwards. The promise then stays open, and
            // the prompt can be confirmed again or cancelled.
            await answered(reactivateUser({ userId: id }), ({ disabled }) => disabled === false)
            enqueueSnackbar(<Translate id="user_reactivated" />)
            resolve()
          },
          cancelAction: resolve,
        },
      )
    })

  // With no disabled member it ends without a prompt. A failed lookup rejects, so the caller can
  // stop before sending.
  const checkForDisabledUsers = async (emails: string[]) => {
    for (const member of await getUsersByEmails({ emails, userStatus: 'disabled' })) {
      await offerReactivation(member)
      await delay(1) // until this prompt has closed
    }
  }
  return { checkForDisabledUsers }
}
