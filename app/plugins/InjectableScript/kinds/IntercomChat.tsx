import { callOutside } from 'kits/session-native/outsideScripts'
import { outsideScripts } from '~/config/outsideScripts'
import type { ScriptKindProps } from '../ScriptKindProps'

/** A chat with support. The server adds who the member is, and what proves it. */
export function IntercomChat({ typeSpecificProps, children }: ScriptKindProps) {
  const { intercomAppId = '', email, userHash } = typeSpecificProps
  return children({
    src: outsideScripts.intercom && `${outsideScripts.intercom}/widget/${intercomAppId}`,
    onLoad: () => callOutside('Intercom', 'boot', { app_id: intercomAppId, email, user_hash: userHash }),
  })
}
