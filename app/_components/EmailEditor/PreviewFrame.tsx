import { openContentLink } from 'kits/content/links/contentAddress'
import { PageFrame } from '~/_components/HTMLContent/PageFrame'
import { useTranslate } from '~/_translate/useTranslate'

/** Shows a mail or a page as its readers will see it. Links lead out of the preview instead of replacing it. */
export const PreviewFrame = ({ html }: { html: string }) => (
  <PageFrame
    title={useTranslate({ id: 'preview_mode', defaultText: 'Preview' })}
    html={html}
    openLink={openContentLink}
  />
)
