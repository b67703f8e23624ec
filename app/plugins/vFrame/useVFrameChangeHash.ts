import { useHistory } from 'kits/router/AppRouter'
import { useVFrame } from './useVFrame'
import { VFrameAction } from './VFrameAction'

/** The state of an entry whose place a framed page has noted: nobody has gone there. */
export const NOTED_BY_PAGE = 'noted by a page'

/** Puts a framed page's own place behind the "#" of the client's path. */
export function useVFrameChangeHash() {
  const history = useHistory()
  useVFrame(VFrameAction.changeHash, ({ e }) => {
    const { value } = e.data
    // A page that notes its place because it closes would end the way out that waits for it.
    if (value !== undefined && !history.isLeaving)
      history.replace(`${history.location.pathname}#${value}`, NOTED_BY_PAGE)
  })
}
