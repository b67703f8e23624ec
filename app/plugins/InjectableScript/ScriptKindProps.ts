import type { ReactNode } from 'react'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'

export interface ScriptRequest {
  /** Empty: none is wanted. */
  src: string
  onLoad?: () => void
  attributes?: Record<string, string>
}

/** A kind gets its plugin, and draws what `children` makes of the script that it asks for. */
export interface ScriptKindProps extends Plugin {
  children: (request: ScriptRequest) => ReactNode
}
