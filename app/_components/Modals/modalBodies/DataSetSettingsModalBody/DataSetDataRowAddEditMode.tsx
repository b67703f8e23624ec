import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import { FieldGroup, Input } from 'kits/form-controls/formControlsIndex'
import { Column, styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { type ReactNode, type SubmitEvent, useState } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useAddDataSetValue } from '~/graphql/hooks/forms/formsHooksIndex'

const PairRow = styled('div')({ display: 'grid', gridTemplateColumns: 'repeat(2, minmax(0, 1fr))', gap: '0.5rem' })

const hasComma = new PhraseError(
  'data_set_value_has_comma',
  'A value can’t have a comma: posts put one between the values that were chosen.',
)

interface DataSetDataRowAddEditModeProps {
  dataSetId: number
  onClose: () => void
}

/** Writes a new value of a data set. */
export function DataSetDataRowAddEditMode({ dataSetId, onClose }: DataSetDataRowAddEditModeProps) {
  const [value, setValue] = useState<string>()
  const [name, setName] = useState<string>()
  const [options, setOptions] = useState<{ value: string; key: string }[]>([])
  const { addDataSetValue } = useAddDataSetValue({ dataSetId })
  const { run, running, error, forgetError } = useAction({ failure: 'here', close: onClose })
  const isRefused = !!value?.includes(',')

  const add = (event: SubmitEvent) => {
    event.preventDefault()
    if (!isRefused) run(() => addDataSetValue({ value, name, options }))
  }
  return (
    <FieldGroup label={<Translate id="add_new_data" />}>
      <Column as="form" gap={1} onSubmit={add} onChange={forgetError}>
        <Input
          autoFocus
          label={<Translate id="value" defaultText="Value" />}
          value={value ?? ''}
          onChange={({ target }) => setValue(target.value)}
          validationError={isRefused ? hasComma : null}
        />
        <Input
          label={<Translate id="name" defaultText="Name" />}
          value={name ?? ''}
          onChange={({ target }) => setName(target.value)}
        />
        <FieldGroup label={<Translate id="options" defaultText="Options" />}>
          <Column>
            {options.map((option, place) => {
              const input = (member: keyof typeof option, label: ReactNode) => (
                <Input
                  autoFocus={member === 'key'}
                  label={label}
                  name={`${member}-${place}`}
                  value={option[member]}
                  onChange={({ target }) => setOptions(options.with(place, { ...option, [member]: target.value }))}
                />
              )
              return (
                // biome-ignore lint/suspicious/noArrayIndexKey: pairs are only added, at the end
                <PairRow key={place}>
                  {input('key', <Translate id="option_key" defaultText="Key" />)}
                  {input('value', <Translate id="value" defaultText="Value" />)}
                </PairRow>
              )
            })}
            <Button
              tertiary
              width="fit-content"
              leftIcon={faPlus}
              text={<Translate id="add_optional_key_value_pair" />}
              onClick={() => setOptions([...options, { value: '', key: '' }])}
            />
          </Column>
        </FieldGroup>
        {/* they stay within the frame of the group */}
        <ModalButtons error={error} style={{ position: 'static', margin: 0, padding: 0 }}>
          <Button
            tertiary
            width="fit-content"
            text={<Translate id="cancel" />}
            disabled={running} // the answer would close the next form
            onClick={onClose}
          />
          <Button
            width="fit-content"
            leftIcon={faFloppyDisk}
            text={<Translate id="add_new_data" />}
            loading={running}
          />
        </ModalButtons>
      </Column>
    </FieldGroup>
  )
}
