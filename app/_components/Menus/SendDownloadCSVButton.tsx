import { faFileArrowDown } from '@fortawesome/free-solid-svg-icons/faFileArrowDown'
import { Icon } from 'kits/icons/iconIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useSendPostViewsReport } from '~/graphql/hooks/posts/postsHooksIndex'
import { FooterButton } from './FooterButton'

/** Has the list of a post's readers mailed as CSV. */
export function SendDownloadCSVButton({ postId }: { postId: number }) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const { sendPostViewsReport } = useSendPostViewsReport({ postId })
  const onSubmit = async ({ email }: { email: string }) => {
    const { data } = await sendPostViewsReport(email)
    if (data?.sendPostViewsReport) enqueueSnackbar(`${email} will receive email shortly`)
  }
  return (
    <FooterButton type="button" onClick={() => openModal(ModalTypes.sendReport, undefined, { onSubmit })}>
      <Icon icon={faFileArrowDown} />
      <T6>CSV</T6>
    </FooterButton>
  )
}
