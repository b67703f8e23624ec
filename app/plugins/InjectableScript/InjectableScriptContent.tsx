import { ownValue } from 'kits/react-tools/ownValue'
import { useEffect, useEffectEvent } from 'react'
import type { Plugin } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { addScript } from './addScript'
import { InjectableTypeMap } from './InjectableTypeMap'
import type { ScriptRequest } from './ScriptKindProps'

function Script({ src, attributes, onLoad }: ScriptRequest) {
  const tell = useEffectEvent(() => onLoad?.())
  const add = useEffectEvent(() => addScript(src, attributes))
  useEffect(() => {
    let isHere = true
    void add().then(() => isHere && tell())
    return () => {
      isHere = false
    }
  }, [])
  return null
}

const request = (wanted: ScriptRequest) => wanted.src && <Script key={wanted.src} {...wanted} />

/** Adds what each plugin names to the page, where it stays until that is loaded anew. */
export default function InjectableScriptContent({ plugins }: { plugins: Plugin[] }) {
  return plugins.map((plugin) => {
    const type = plugin.typeSpecificProps?.type
    const Kind = ownValue(InjectableTypeMap, type)
    return (
      Kind && (
        <Kind key={plugin.id} {...plugin}>
          {request}
        </Kind>
      )
    )
  })
}
