import { styled, TextBody } from 'kits/settings-theme/themeIndex'

/** What a step asks for, below one another. */
export const StepColumn = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  maxWidth: '27rem', // 25rem for the fields
  minHeight: '100%',
  margin: '0 auto',
  padding: '1rem',
})

export const StepText = styled(TextBody)({ lineHeight: 1.5 })
