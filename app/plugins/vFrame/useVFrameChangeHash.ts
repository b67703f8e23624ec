import { useHistory } from 'kits/router/AppRouter'
import { useVFrame } from './useVFrame'
import { VFrameAction } from './VFrameAction'

/** Puts a framed page's own place behind the "#" of the client's path. */
export function useVFrameChangeHash() {
  const history = useHistory()
  useVFrame(VFrameAction.changeHash, ({ e }) => {
    const { value } = e.data
    if (value !== undefined) history.replace(`${history.location.pathname}#${value}`)
  })
}
