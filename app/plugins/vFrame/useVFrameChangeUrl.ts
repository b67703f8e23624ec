import { useHistory } from 'kits/router/AppRouter'
import { ownPath } from 'kits/router/ownPath'
import { useVFrame } from './useVFrame'
import { VFrameAction } from './VFrameAction'

/** The modal around a framed page leads on by itself, and closes. */
const isServedByModal = (source: MessageEventSource | null) =>
  [...document.querySelectorAll<HTMLIFrameElement>('iframe[data-serves="changeUrl"]')].some(
    ({ contentWindow }) => contentWindow === source,
  )

/** Leads to another path of the client when a framed page asks for it. */
export function useVFrameChangeUrl() {
  const history = useHistory()
  useVFrame(VFrameAction.changeUrl, ({ e }) => {
    if (e.data.url && !isServedByModal(e.source)) history.push(ownPath(e.data.url))
  })
}
