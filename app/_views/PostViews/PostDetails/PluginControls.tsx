import { screenOnly, styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import type { RefObject } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { PostPrinter } from '~/plugins/PostPrinter/PostPrinter'
import { SalesBoostPostView } from '~/plugins/SalesBoost/salesBoostIndex'
import { ShowApproval } from '~/plugins/ShowApproval/ShowApproval'
import { SpecializedExtraAcknowledge } from '~/plugins/SpecializedExtraAcknowledge/SpecializedExtraAcknowlege'

const Row = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.5rem',
  marginTop: '1rem',
  '&:not(:has(button))': { display: 'none' },
  ...screenOnly,
})
const Right = styled('div')({ marginLeft: 'auto' })

interface PluginControlsProps {
  /** The whole page of the post. */
  printableContentRef: RefObject<HTMLElement | null>
}

/** What the tenant's plugins let readers do with a post that has a form. On wide screens the footer has one of them. */
export function PluginControls({ printableContentRef }: PluginControlsProps) {
  const { postId, isRead, isScheduledPost } = usePostContextState(({ saved, mode, isScheduledPost }) => ({
    postId: saved?.id,
    isRead: mode === ModeTypes.view,
    isScheduledPost,
  }))
  const { isDesktop } = useMobileDesktopMedia()
  if (!isRead || !postId) return null
  return (
    <Row>
      <SalesBoostPostView postId={postId} />
      <ShowApproval />
      <PostPrinter printableContentRef={printableContentRef} />
      {!isDesktop && !isScheduledPost && (
        <Right>
          <SpecializedExtraAcknowledge />
        </Right>
      )}
    </Row>
  )
}
