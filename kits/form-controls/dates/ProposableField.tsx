/*
 * Marks an input whose value nobody has chosen: it turns grey and gets a hidden note that
 * describes it. Styling, note and description all hang on one id, so they come and go together.
 */
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { InputField, type InputProps } from '../InputField'

const Field = styled(InputField)(({ theme }) => ({
  '& > [data-proposal]': { color: theme.color.neutral[500], fontWeight: 400 },
}))

export interface ProposableProps extends InputProps {
  /** Nobody has chosen the value yet: it looks like a placeholder, and screen readers tell what it is. */
  isProposal?: boolean
}

export function ProposableField({ isProposal, rightAdornment, ...field }: ProposableProps) {
  const { id, 'aria-describedby': error } = field
  const note = useText('proposed_value', 'Proposed, not chosen yet')
  // Needs an `id` that is unique on the page. Without a proposal this is undefined, and the
  // description holds just the error, if there is one.
  const noteId = isProposal ? `${id}-proposal` : undefined
  return (
    <Field
      {...field}
      data-proposal={noteId && ''}
      aria-describedby={[noteId, error].filter(Boolean).join(' ') || undefined}
      rightAdornment={
        <>
          {rightAdornment}
          {noteId && (
            <span id={noteId} hidden>
              {note}
            </span>
          )}
        </>
      }
    />
  )
}
