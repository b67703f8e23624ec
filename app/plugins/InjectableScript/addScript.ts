import { noteOutsideScript } from 'kits/session-native/outsideScripts'

const loads = new Map<string, Promise<unknown>>()

/** Adds a script by somebody else to the page, each address once. Ends when it has run; one that doesn't come never ends. */
export function addScript(src: string, attributes: Record<string, string> = {}) {
  const earlier = loads.get(src)
  if (earlier) return earlier
  noteOutsideScript()
  const script = document.createElement('script')
  const load = new Promise((done) => {
    script.onload = done
  })
  loads.set(src, load)
  for (const [name, value] of Object.entries(attributes)) script.setAttribute(name, value)
  script.async = true
  script.src = src
  document.head.append(script)
  return load
}
