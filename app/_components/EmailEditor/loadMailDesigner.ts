import { mailDesigner } from '~/config/mailDesigner'
import type { DesignerLibrary } from './mailDesigner'

const library = () => (window as unknown as Record<string, DesignerLibrary | undefined>)[mailDesigner.globalName]

const load = () =>
  new Promise<void>((resolve) => {
    const script = document.createElement('script')
    const finish = () => {
      if (!library()) script.remove()
      resolve()
    }
    script.onload = finish
    script.onerror = finish
    script.src = mailDesigner.scriptUrl
    document.head.append(script)
  })

let loading: Promise<void> | undefined

/** All instances of a page share one request for the designer's script. One that has failed is made again. */
export async function loadMailDesigner() {
  if (!library()) {
    if (!mailDesigner.scriptUrl) throw new Error('This build names no mail designer')
    loading ??= load().finally(() => {
      loading = undefined
    })
    await loading
  }
  const loaded = library()
  if (!loaded) throw new Error('The script of the mail designer did not come')
  return loaded
}
