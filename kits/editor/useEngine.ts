import { isPage } from 'kits/content/isPage'
import { useFailureText } from 'kits/settings-theme/failureText'
import { useEffect, useEffectEvent, useState } from 'react'
import type { EditorConfig } from './config/buildEditorConfig'
import { createEngine } from './engine/createEngine'
import type { EditorEngine } from './engine/EditorEngine'

/**
 * Runs the rich-text component within an element. It outlives changes of its configuration: caret, undo steps and
 * images that are still uploading stay.
 */
export function useEngine(host: HTMLElement | null, config: EditorConfig | undefined, getHTML: () => string) {
  const [engine, setEngine] = useState<EditorEngine>()
  const isConfigured = !!config
  const text = useFailureText()
  const create = useEffectEvent((element: HTMLElement) => {
    const html = getHTML()
    return createEngine(element, isPage(html) ? '' : html, config!, text)
  })
  useEffect(() => {
    if (!host || !isConfigured) return
    const created = create(host)
    setEngine(created)
    return () => {
      setEngine(undefined)
      created.destroy()
    }
  }, [host, isConfigured])
  useEffect(() => {
    if (config) engine?.setToolbar(config)
  }, [engine, config])
  return engine
}
