import { styled } from 'kits/settings-theme/themeIndex'

const Area = styled('textarea')({ width: '100%', minHeight: '10rem', fontFamily: 'monospace' })

export interface SourceEditorProps {
  /** What is edited; read at the start only. */
  html: string
  onChange: (html: string) => void
  label?: string
}

/** The HTML itself, as plain text. */
export default function SourceEditor({ html, onChange }: SourceEditorProps) {
  return <Area defaultValue={html} aria-label="HTML code" onChange={(event) => onChange(event.target.value)} />
}
