import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { styled, T5 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

const Name = styled(T5)({ paddingBottom: '0.25rem' })

interface DetailsGroupProps {
  label: ReactNode
  children: ReactNode
}

/** Settings of a field that belong together: the card around them is frame enough, so their name stands out instead. */
export const DetailsGroup = ({ label, children }: DetailsGroupProps) => (
  <FieldGroup noBorder label={<Name>{label}</Name>}>
    {children}
  </FieldGroup>
)
