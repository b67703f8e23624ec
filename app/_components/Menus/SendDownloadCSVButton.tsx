/*
 * A footer button for one post: the click runs what `useMailReport` makes of the sending function
 * given to it.
 */
import { faFileArrowDown } from '@fortawesome/free-solid-svg-icons/faFileArrowDown'
import { Icon } from 'kits/icons/iconIndex'
import { T6 } from 'kits/settings-theme/themeIndex'
import { useMailReport } from '~/_components/Modals/useMailReport'
import { useSendPostViewsReport } from '~/graphql/hooks/posts/postsHooksIndex'
import { FooterButton } from './FooterButton'

/** Has the list of a post's readers mailed as CSV. */
export function SendDownloadCSVButton({ postId }: { postId: number }) {
  const { sendPostViewsReport } = useSendPostViewsReport({ postId })
  // Unwraps the answer down to the mutation's own field, which is `undefined` when no data came
  // back.
  const mailReport = useMailReport(async (email) => (await sendPostViewsReport(email)).data?.sendPostViewsReport)
  return (
    <FooterButton type="button" onClick={mailReport}>
      <Icon icon={faFileArrowDown} />
      <T6>CSV</T6>
    </FooterButton>
  )
}
