import { outsideScripts } from '~/config/outsideScripts'
import type { ScriptKindProps } from '../ScriptKindProps'

export const AdTaxi = ({ typeSpecificProps, children }: ScriptKindProps) =>
  children({ src: outsideScripts.adTaxi && `${outsideScripts.adTaxi}/tag.js#site=${typeSpecificProps.siteId || 0}` })
