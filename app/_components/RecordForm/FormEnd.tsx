import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useStore } from 'kits/react-tools/useStore'
import { buttonsInView, keepClear } from 'kits/settings-theme/buttonsInView'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { type CSSProperties, type ReactNode, useEffect } from 'react'
import { Translate } from '~/_translate/Translate'
import type { RecordForm } from './createRecordForm'
import { isToldByField } from './isToldByField'
import { type SaveOptions, useSaveRecord } from './useSaveRecord'

const Bar = styled('div')(({ theme }) => ({
  ...buttonsInView(theme),
  display: 'flex',
  flexWrap: 'wrap',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  padding: '1rem',
  borderTop: `1px solid ${theme.color.neutral[100]}`,
  boxShadow: 'none',
  '&:not(:has(button))': { display: 'none' },
  // a long reason scrolls: beside a phone's keyboard it would cover the form
  '& > [role=alert]': { alignItems: 'safe center', width: '100%', maxHeight: 'max(3rem, 50dvh - 7rem)' },
  '@media (max-height: 30rem)': { padding: '0.5rem 1rem' },
}))

interface FormProps<Values extends object> {
  form: RecordForm<Values>
}

/** Says why the last save has failed. Without it, a toast does. */
export function SaveFailure<Values extends object>({ form }: FormProps<Values>) {
  const failure = useStore(form, ({ failure }) => failure)
  useEffect(() => form.showFailures(), [form])
  return !!failure && !isToldByField(failure) && <ErrorMessageBox error={failure} />
}

interface FormEndProps<Values extends object> extends Partial<FormProps<Values>> {
  style?: CSSProperties
  /** The buttons. */
  children: ReactNode
}

/** The buttons of a form, in view however long it is. Above them stands why the last save of `form` has failed. */
export const FormEnd = <Values extends object>({ form, style, children }: FormEndProps<Values>) => (
  // they may come to where a double click has opened the form
  <Bar ref={keepClear} style={style} onClickCapture={ignoreRepeatedClick}>
    {form && <SaveFailure form={form} />}
    {children}
  </Bar>
)

type SaveButtonProps<Values extends object> = SaveOptions<Values> &
  Pick<ButtonProps, 'text' | 'leftIcon' | 'rightIcon' | 'disabled'>

/** Saves the form. */
export function SaveButton<Values extends object>({
  form,
  isSavable,
  savedText,
  onSaved,
  rightIcon = faFloppyDisk,
  ...look
}: SaveButtonProps<Values>) {
  const { save, isSaving } = useSaveRecord({ form, isSavable, savedText, onSaved })
  return (
    <Button
      width="fit-content"
      text={<Translate id="save" />}
      {...look}
      loading={isSaving}
      rightIcon={isSaving ? null : rightIcon} // beside the spinner it would push the button into the next line on phones
      // it may go with what there was to save, and would take the focus along
      onClick={({ currentTarget }) => void save().then(rememberPlace(currentTarget))}
    />
  )
}

interface CancelButtonProps<Values extends object>
  extends FormProps<Values>,
    Pick<ButtonProps, 'text' | 'style' | 'secondary'> {
  onClick: () => void
}

/** Leaves the form without saving it, until that is too late: what is on its way is stored all the same. */
export function CancelButton<Values extends object>({ form, onClick, ...look }: CancelButtonProps<Values>) {
  const isSending = useStore(form, ({ isSending }) => isSending)
  return (
    <Button
      tertiary={!look.secondary}
      width="fit-content"
      text={<Translate id="cancel" />}
      {...look}
      disabled={isSending}
      onClick={() => {
        form.giveUpSave()
        onClick()
      }}
    />
  )
}
