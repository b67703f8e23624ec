import { styled, T5 } from 'kits/settings-theme/themeIndex'

const List = styled('ul')({
  maxHeight: '10rem',
  margin: 0,
  padding: 0,
  overflowY: 'auto',
  overflowWrap: 'anywhere',
  listStyle: 'none',
})

interface ResponseParagraphProps {
  label: string
  /** Each was named by the one or by the other. */
  list: { userId?: number | null; email?: string | null }[]
}

export const ResponseParagraph = ({ label, list }: ResponseParagraphProps) => (
  <>
    <T5>{label}:</T5>
    {/* the keyboard scrolls what has the focus */}
    <List tabIndex={0} aria-label={label}>
      {list.map(({ userId, email }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the list stays as it is, and may name somebody twice
        <li key={place}>
          {userId && `ID: ${userId}`}
          {email && ` - ${email}`}
        </li>
      ))}
    </List>
  </>
)
