import { mailDesigner } from '~/config/mailDesigner'
import type { DesignerLibrary } from './mailDesigner'

const library = () => (window as unknown as Record<string, DesignerLibrary | undefined>)[mailDesigner.globalName]

let loading: Promise<void> | undefined

const load = () =>
  new Promise<void>((resolve, reject) => {
    const script = document.createElement('script')
    script.src = mailDesigner.scriptUrl
    script.onload = () => resolve()
    script.onerror = () => {
      script.remove()
      loading = undefined // the next one that needs it tries again
      reject(new Error('The script of the mail designer did not come'))
    }
    document.head.append(script)
  })

/** All instances of a page share one request for the designer's script. */
export async function loadMailDesigner() {
  if (!library()) {
    if (!mailDesigner.scriptUrl) throw new Error('This build names no mail designer')
    loading ??= load()
    await loading
  }
  return library()!
}
