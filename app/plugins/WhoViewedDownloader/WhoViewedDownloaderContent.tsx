import { faDownload } from '@fortawesome/free-solid-svg-icons/faDownload'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useDownloadReport } from '~/_components/Modals/useDownloadReport'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useTranslate } from '~/_translate/useTranslate'
import { useMultiAppWhoViewed } from '~/graphql/hooks/posts/query/useMultiAppWhoViewed'

const DownloadIcon = styled(Icon)(({ theme }) => ({
  color: readableInk(theme.color.primary, theme),
  fontSize: '1rem',
}))

/** `modalLabel` is the phrase that names the dialog. */
export default function WhoViewedDownloaderContent({ modalLabel }: { modalLabel?: string }) {
  const post = usePostContextStore()
  const { getMultiAppWhoViewed } = useMultiAppWhoViewed()
  const label = useTranslate({ id: modalLabel || 'email_csv' })
  const askForAddress = useDownloadReport(
    ({ email }) => getMultiAppWhoViewed({ postId: post.get().saved!.id, email }),
    label,
  )
  return <DownloadIcon size={2} icon={faDownload} label={label} onClick={askForAddress} />
}
