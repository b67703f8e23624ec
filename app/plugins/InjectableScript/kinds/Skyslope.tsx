import { useEffect } from 'react'
import { outsideScripts } from '~/config/outsideScripts'
import { addScript } from '../addScript'
import type { ScriptKindProps } from '../ScriptKindProps'

const WIDGET = 'skyslope-widget'

function addWidget(clientId: string) {
  if (document.querySelector(WIDGET)) return
  const widget = document.createElement(WIDGET)
  widget.setAttribute('client-id', clientId)
  document.body.append(widget)
}

/** Places all of its pieces itself: they are the same for every client. */
function addComponents() {
  const address = `${outsideScripts.skyslope}/skyslope-widget/latest`
  const styles = `${address}/skyslope-components/skyslope-components.css`
  if (!outsideScripts.skyslope || document.querySelector(`link[href="${styles}"]`)) return
  document.head.append(Object.assign(document.createElement('link'), { rel: 'stylesheet', href: styles }))
  void addScript(`${address}/skyslope-components/skyslope-components.esm.js`, { type: 'module' })
  void addScript(`${address}/esm/skyslope-components.js`, { nomodule: '' })
}

export function Skyslope({ typeSpecificProps: { clientId } }: ScriptKindProps) {
  useEffect(() => {
    addComponents()
    if (clientId) addWidget(clientId)
  }, [clientId])
  return null
}
