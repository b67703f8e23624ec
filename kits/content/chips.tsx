import type { MouseEventHandler, ReactNode } from 'react'
import { useHTMLContentContext } from './HTMLContentContext'

interface ChipProps {
  className: string
  onClick: MouseEventHandler | undefined
  children: ReactNode
}

/** Its look comes from the container: a long text holds thousands. */
const Chip = ({ onClick, ...rest }: ChipProps) =>
  onClick ? <button type="button" onClick={onClick} {...rest} /> : <span {...rest} />

/** A member named in the text. */
export function MentionChip({ text }: { text: string }) {
  const { onInlineMentionClick } = useHTMLContentContext()
  return (
    <Chip className="mention-chip" onClick={onInlineMentionClick && (() => onInlineMentionClick(text))}>
      {text}
    </Chip>
  )
}

export function HashtagChip({ tag }: { tag: string }) {
  const { onHashtagClick } = useHTMLContentContext()
  return (
    <Chip className="hashtag-chip" onClick={onHashtagClick && (() => onHashtagClick(tag))}>
      # {tag}
    </Chip>
  )
}

/** Holds a word so long that no line could. */
export const LongTextBox = ({ text }: { text: string }) => (
  <textarea className="long-text-box" readOnly value={text} aria-label={`${text.slice(0, 20)}…`} />
)
