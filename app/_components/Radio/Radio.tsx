import { RadioGroup } from 'kits/form-controls/formControlsIndex'
import type { ComponentProps } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'

/** Radio buttons that a tenant can hide or restyle one by one. */
export const Radio = (props: Omit<ComponentProps<typeof RadioGroup>, 'ShowHideWrapper'>) => (
  <RadioGroup {...props} ShowHideWrapper={ShowHideWrapper} />
)
