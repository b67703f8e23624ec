import { useCallback, useEffect, useId, useRef, useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { mailDesigner } from '~/config/mailDesigner'
import { loadMailDesigner } from './loadMailDesigner'
import type { DisplayMode, MailDesigner } from './mailDesigner'

const tools = {
  form: { enabled: false },
  'custom#brevanto_content': {
    properties: {
      content_types: {
        editor: {
          data: {
            options: [
              { label: 'App Links', value: '[AppLinks]' },
              { label: 'Featured Posts', value: '[FeaturedPosts]' },
            ],
          },
        },
      },
    },
  },
}

export const designerMissing = new PhraseError('mail_designer_missing', 'The designer could not be loaded.')

/** They start anew once another one has come: a single "try again" serves a dialog and the preview behind it. */
const failed = new Set<() => void>()

/** The hosted designer of mails and pages, set up for this client, in the element that gets `place`. */
export function useMailDesigner(displayMode: DisplayMode) {
  const id = useId()
  const place = useRef<HTMLDivElement>(null)
  const [designer, setDesigner] = useState<MailDesigner>()
  const [failure, setFailure] = useState<Error>()
  const [attempt, setAttempt] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt starts anew
  useEffect(() => {
    const element = place.current
    if (!element) return
    let isGone = false
    async function start() {
      const library = await loadMailDesigner()
      if (isGone) return
      const { projectId } = mailDesigner
      const editor = library.createEditor({ id, projectId, displayMode, tools, source: __CLIENT__ })
      editor.addEventListener('editor:ready', () => !isGone && setDesigner(editor))
      for (const startAnew of [...failed]) startAnew()
    }
    start().catch((error) => {
      console.error(error)
      if (!isGone) setFailure(designerMissing)
    })
    return () => {
      isGone = true
      setDesigner(undefined)
      element.replaceChildren()
    }
  }, [id, displayMode, attempt])

  const startAnew = useCallback(() => {
    setFailure(undefined)
    setAttempt((count) => count + 1)
  }, [])
  useEffect(() => {
    if (!failure) return
    failed.add(startAnew)
    return () => void failed.delete(startAnew)
  }, [failure, startAnew])
  const retry = async () => {
    await loadMailDesigner()
    startAnew()
  }
  return { place: { id, ref: place }, designer, failure, retry }
}
