import { useVFrameAdjustStatusBarOverlay } from '~/mobile/useVFrameAdjustStatusBarOverlay'
import { useVFrameChangeHash } from '~/plugins/vFrame/useVFrameChangeHash'
import { useVFrameChangeUrl } from '~/plugins/vFrame/useVFrameChangeUrl'
import { useVFrameOpenModalPost } from '~/plugins/vFrame/useVFrameOpenModalPost'
import { useVFramePrivatePostLoadInMember } from '~/plugins/vFrame/useVFramePrivatePostLoadInMember'

/** Obeys the pages that the client shows in frames. */
export function VFrameNavigator() {
  useVFrameChangeUrl()
  useVFrameChangeHash()
  useVFrameOpenModalPost()
  useVFramePrivatePostLoadInMember()
  useVFrameAdjustStatusBarOverlay()
  return null
}
