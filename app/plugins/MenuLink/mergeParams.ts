import { pick } from 'es-toolkit'
import { mergeNamedEntries, nameEntries } from '~/_components/RecordForm/mergeNamedEntries'
import type { LinkParam } from './MenuLinkOptions'

const nameOf = ({ name }: LinkParam) => name
const merge = mergeNamedEntries<LinkParam & { id: string }>(nameOf)

/** Parameters that two administrators have added to the same link, or taken out of it. A new link has no list yet. */
export function mergeParams(...versions: [written?: LinkParam[], before?: LinkParam[], now?: LinkParam[]]) {
  const [written, before, now] = versions.map((params = []) => nameEntries(params, nameOf))
  return merge(written!, before!, now!).map((param) => pick(param, ['name', 'value']))
}
