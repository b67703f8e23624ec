import { callOutside } from 'kits/session-native/outsideScripts'
import { useEffect } from 'react'
import { firstEmailOf } from '~/_helpers/firstEmailOf'
import { outsideScripts } from '~/config/outsideScripts'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import type { ScriptKindProps } from '../ScriptKindProps'

/** What of a member support may search for. */
const KeysToUseForIdentities = ['displayName', 'email', 'alias'] as const

interface Queue {
  (...values: unknown[]): void
  q: unknown[][]
  /** The script puts its own in this place. */
  c: (values: unknown[]) => void
}

/** Keeps calls until the script has come, in the form that it takes them over in. */
function addQueue() {
  const page = window as { Upscope?: unknown }
  if (page.Upscope) return
  const queue: Queue = Object.assign((...values: unknown[]) => queue.c(values), {
    q: [],
    c: (values: unknown[]) => queue.q.push(values),
  })
  page.Upscope = queue
}

/** Has support see the member's screen. */
export function Upscope({ typeSpecificProps: { upscopeId }, children }: ScriptKindProps) {
  const { data: user } = useUser()
  const member = { ...user, email: firstEmailOf(user) }
  const uniqueId = member.email || member.displayName || ''
  const identities = KeysToUseForIdentities.map((key) => member[key]).filter(Boolean)
  const connection = JSON.stringify({ uniqueId, identities })
  useEffect(() => {
    addQueue()
    if (!upscopeId) return
    callOutside('Upscope', 'init')
    callOutside('Upscope', 'updateConnection', JSON.parse(connection))
  }, [upscopeId, connection])
  return children({ src: outsideScripts.upscope && `${outsideScripts.upscope}/${upscopeId || 0}.js` })
}
