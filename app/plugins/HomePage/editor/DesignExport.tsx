import { Loader } from 'kits/loaders/loaderIndex'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useLatest } from 'kits/react-tools/useLatest'
import { useStore } from 'kits/react-tools/useStore'
import { useCallback, useEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { designerMissing, useMailDesigner } from '~/_components/EmailEditor/useMailDesigner'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import { tags } from '../components/fillTags'

/** In milliseconds. A designer that comes later still counts. */
const PATIENCE = 30_000

/** Each tag stands for itself: only a member's own client knows who reads the page. */
const mergeTags = Object.fromEntries(Object.values(tags).map((tag) => [tag, tag]))

interface DesignExportProps {
  design: MailDesign
  onExported: (html: string) => void
}

/** Has a hidden designer make the page that members see. Until it has, nothing is saved; nor if it can't. */
export function DesignExport({ design, onExported }: DesignExportProps) {
  const { place, designer, failure: missing, retry } = useMailDesigner('web')
  const latest = useLatest(onExported)
  const { form } = usePluginSettings()!
  /** Before, the page takes no changes. */
  const isReady = useStore(form, (state) => state.isReady)
  const [isLate, setIsLate] = useState(false)
  const failure = missing ?? (isLate ? designerMissing : undefined)
  useEffect(() => {
    if (failure) return
    const timer = setTimeout(() => setIsLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [failure])

  /** Saves that wait for the end. */
  const waiting = useRef(new Set<(failure?: Error) => void>())
  useHeldBack(() => {
    if (!form.get().isSaving) return // who leaves loses nothing of their own
    return (
      failure ??
      new Promise<void>((resolve, reject) => waiting.current.add((reason) => (reason ? reject(reason) : resolve())))
    )
  })
  const endWaiting = useCallback((reason?: Error) => {
    for (const end of waiting.current) end(reason)
    waiting.current.clear()
  }, [])
  useEffect(() => {
    if (failure) endWaiting(failure)
  }, [failure, endWaiting])
  useEffect(() => () => endWaiting(), [endWaiting])

  useEffect(() => {
    if (!designer || !isReady) return
    let isGone = false
    designer.loadDesign(structuredClone(design)) // the designer may change it
    designer.exportHtml(({ html }) => !isGone && latest.current(html), { mergeTags })
    return () => {
      isGone = true
    }
  }, [designer, isReady, design, latest])
  return (
    <>
      {/* frames start anew when they are moved, and components are sorted */}
      {createPortal(<div {...place} style={{ display: 'none' }} />, document.body)}
      <ReadFailure
        error={failure}
        onRetry={() => {
          setIsLate(false)
          return retry()
        }}
      />
      {!failure && <Loader size={80} isRelative text="Loading template, please wait" />}
    </>
  )
}
