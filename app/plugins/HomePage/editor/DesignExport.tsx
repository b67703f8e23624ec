import { Loader } from 'kits/loaders/loaderIndex'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useRef } from 'react'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { useMailDesigner } from '~/_components/EmailEditor/useMailDesigner'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { tags } from '../components/fillTags'

interface DesignExportProps {
  design: MailDesign
  onExported: (html: string) => void
}

/** Each tag stands for itself: only a member's own client knows who reads the page. */
const mergeTags = Object.fromEntries(Object.values(tags).map((tag) => [tag, tag]))

/** Has a hidden designer make the page that members see. Until it has, nothing is saved; nor if it can't. */
export function DesignExport({ design, onExported }: DesignExportProps) {
  const { place, designer, failure, retry } = useMailDesigner('web')
  const latest = useLatest(onExported)
  /** Who saves waits for it. */
  const end = useRef<{ promise: Promise<void>; resolve: () => void; reject: (reason: Error) => void }>(undefined)
  useHeldBack(() => {
    if (failure) return failure
    if (!end.current) {
      const settle = {} as { resolve: () => void; reject: (reason: Error) => void }
      const promise = new Promise<void>((resolve, reject) => Object.assign(settle, { resolve, reject }))
      end.current = { promise, ...settle }
    }
    return end.current.promise
  })
  useEffect(() => {
    if (!failure) return
    end.current?.reject(failure)
    end.current = undefined
  }, [failure])
  useEffect(() => () => end.current?.resolve(), [])

  useEffect(() => {
    if (!designer) return
    let isGone = false
    designer.loadDesign(structuredClone(design)) // the designer may change it
    designer.exportHtml(({ html }) => !isGone && latest.current(html), { mergeTags })
    return () => {
      isGone = true
    }
  }, [designer, design, latest])
  return (
    <>
      <div {...place} style={{ display: 'none' }} />
      <ReadFailure error={failure} onRetry={retry} />
      {!failure && <Loader size={80} isRelative text="Loading template, please wait" />}
    </>
  )
}
