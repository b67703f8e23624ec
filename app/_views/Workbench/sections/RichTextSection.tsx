import { lazyPart } from 'kits/loaders/lazyPart'
import { useState } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { Section } from '../Section'

const WysiwigEditor = lazyPart(() => import('kits/editor/WysiwigEditor'))

export function RichTextSection() {
  const [html, setHtml] = useState('<p>Hello <b>harbour</b></p>')
  return (
    <Section title="Rich text" isWide>
      <WysiwigEditor label="Text" value={html} onChange={setHtml} />
      <MessageHTMLContent textContent={html} />
      <pre>{html}</pre>
    </Section>
  )
}
