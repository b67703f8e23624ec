import { Loader } from 'kits/loaders/loaderIndex'
import { useLatest } from 'kits/react-tools/useLatest'
import { styled } from 'kits/settings-theme/themeIndex'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useState } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { PhraseError } from '~/_translate/PhraseError'
import type { DisplayMode, MailDesign, MailExport } from './mailDesigner'
import { PreviewFrame } from './PreviewFrame'
import { replaceBrevantoContent } from './replaceBrevantoContent'
import { useMailDesigner } from './useMailDesigner'

interface Replacement {
  /** Text in the exported HTML. */
  placeholder: string
  replacementHTML?: string | null
  /** A design without the placeholder is a mistake. */
  required?: boolean
}

/** Puts each text in the first place that is meant for it. */
const fillPlaceholders = (html: string, replacements: Replacement[]) =>
  replacements.reduce(
    // by a function, since "$&" and the like would mean something in a text
    (filled, { placeholder, replacementHTML }) => filled.replace(placeholder, () => replacementHTML ?? ''),
    html,
  )

const Container = styled('div')(({ theme }) => ({ minHeight: '20rem', color: theme.color.neutral[600] }))

interface TemplatePreviewProps {
  displayMode?: DisplayMode
  designTemplate?: MailDesign | null
  /** Gets the finished HTML, whenever it is another one, and the designer's design. */
  onContentLoaded?: (html: string, design: MailDesign) => void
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
  const { place, designer, failure, retry } = useMailDesigner(displayMode)
  const [exported, setExported] = useState<MailExport & { of: string }>()
  const { enqueueError } = useErrorSnackbar()

  const tellMissing = useLatest(({ html }: MailExport) => {
    for (const { required, placeholder } of replacements)
      if (required && !html.includes(placeholder)) {
        enqueueError(
          new PhraseError(
            'placeholder_missing',
            'Your Template is missing required placeholder "%{placeholder}" to display posts',
            { placeholder },
          ),
        )
      }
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
    if (!designer || !design) return
    let isGone = false
    const take = (result: MailExport) => {
      if (isGone) return
      tellMissing.current(result)
      setExported({ ...result, of: design + tags })
    }
    // A design of its own, which the designer may change.
    designer.loadDesign(replaceBrevantoContent({ designTemplate: JSON.parse(design) }))
    designer.exportHtml(take, { mergeTags: JSON.parse(tags) })
    return () => {
      isGone = true
    }
  }, [designer, design, tags, tellMissing])

  const html = exported && fillPlaceholders(exported.html, replacements)
  const tellLoaded = useLatest(onContentLoaded)
  const isCurrent = exported?.of === `${design}${tags}`
  useEffect(() => {
    if (isCurrent && html !== undefined) tellLoaded.current?.(html, exported!.design)
  }, [isCurrent, html, exported, tellLoaded])

  return (
    <Container>
      <div {...place} style={{ display: 'none' }} />
      <ReadFailure error={failure} onRetry={retry} />
      {html !== undefined && <PreviewFrame html={html} />}
      {design && html === undefined && !failure && <Loader size={80} isRelative text="Loading template, please wait" />}
    </Container>
  )
}
