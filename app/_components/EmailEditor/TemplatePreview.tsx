import { Loader } from 'kits/loaders/loaderIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useId, useRef, useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { CustomEmailEditor, type CustomEmailEditorRef } from './CustomEmailEditor'
import { fillPlaceholders, type Replacement } from './fillPlaceholders'
import type { DisplayMode, MailDesign, MailDesigner, MailExport } from './mailDesigner'
import { PreviewFrame } from './PreviewFrame'
import { replaceBrevantoContent } from './replaceBrevantoContent'

const Container = styled('div')(({ theme }) => ({ minHeight: '20rem', color: theme.color.neutral[600] }))

interface TemplatePreviewProps {
  displayMode?: DisplayMode
  designTemplate?: MailDesign | null
  /** Gets the finished HTML and the designer's design after each export. */
  onContentLoaded?: (html: string, design: MailDesign) => void
  /** Read when a design is exported; a change alone exports nothing. */
  replacements?: Replacement[]
  mergeTags?: Record<string, string | null | undefined>
}

/** Shows a design as its readers will see it, made by a designer that stays hidden. */
export function TemplatePreview({
  displayMode = 'email',
  designTemplate,
  onContentLoaded,
  replacements = [],
  mergeTags = {},
}: TemplatePreviewProps) {
  const id = useId()
  const hidden = useRef<CustomEmailEditorRef>(null)
  const [editor, setEditor] = useState<MailDesigner>()
  const [html, setHtml] = useState<string>()
  const { enqueueError } = useErrorSnackbar()

  const latest = useLatest((exported: MailExport) => {
    for (const { required, placeholder } of replacements)
      if (required && !exported.html.includes(placeholder)) {
        enqueueError(
          new PhraseError(
            'placeholder_missing',
            'Your Template is missing required placeholder "%{placeholder}" to display posts',
            { placeholder },
          ),
        )
      }
    const filled = fillPlaceholders(exported.html, replacements)
    setHtml(filled)
    onContentLoaded?.(filled, exported.design)
  })

  // Compared by what they hold: owners often make these records anew whenever they are drawn, also because of an export.
  const design = designTemplate && JSON.stringify(designTemplate)
  const tags = JSON.stringify(
    Object.fromEntries(Object.entries(mergeTags).map(([name, value]) => [`{{${name}}}`, value ?? ''])),
  )

  useEffect(() => {
    if (!design) enqueueError(new PhraseError('template_missing', 'No design template provided'))
  }, [design, enqueueError])

  useEffect(() => {
    if (!editor || !design) return
    let isGone = false
    // A design of its own, which the designer may change.
    editor.loadDesign(replaceBrevantoContent({ designTemplate: JSON.parse(design) }))
    editor.exportHtml((exported) => !isGone && latest.current(exported), { mergeTags: JSON.parse(tags) })
    return () => {
      isGone = true
    }
  }, [editor, design, tags, latest])

  return (
    <Container>
      <div style={{ display: 'none' }}>
        <CustomEmailEditor
          ref={hidden}
          editorId={id}
          displayMode={displayMode}
          onReady={() => setEditor(hidden.current?.editor)}
        />
      </div>
      {html === undefined ? (
        <Loader size={80} isRelative text="Loading template, please wait" />
      ) : (
        <PreviewFrame html={html} />
      )}
    </Container>
  )
}
