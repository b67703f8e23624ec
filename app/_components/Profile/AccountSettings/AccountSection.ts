import { styled, T7 } from 'kits/settings-theme/themeIndex'

/** With `tabIndex` it takes the focus of what is removed from it. */
export const AccountSection = styled('section')({ display: 'flex', flexDirection: 'column', gap: '0.5rem' })

/** A field beside the button that adds what it holds. */
export const FieldWithButton = styled('div')({
  display: 'flex',
  alignItems: 'end',
  gap: '0.5rem',
  '& > div': { flex: 1, minWidth: 0 },
})

export const Hint = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))
