import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/Button'
import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { Column, Row, styled, T6 } from 'kits/settings-theme/themeIndex'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import type { FieldFaceProps } from '../FieldComponentProps'
import { useFieldValue } from '../useFieldValue'
import { MetadataItem } from './MetadataItem'
import type { MetadataPair } from './MetadataPair'

const Empty = styled(T6)({ padding: '0.5rem', textAlign: 'center' })

const createPair = (): MetadataPair => ({ id: crypto.randomUUID(), name: '', value: '' })

export function MetadataAddEditMode({ label, required, onDefault, ...props }: FieldFaceProps<MetadataPair[]>) {
  const [start] = useState(() => [createPair()])
  const [value, change] = useFieldValue<MetadataPair[]>(props)
  const pairs = value ?? start
  const [addedId, setAddedId] = useState<string>()
  const addButton = useRef<HTMLButtonElement>(null)

  const reportStart = useEffectEvent(() => {
    if (!value) onDefault?.(start)
  })
  useEffect(() => reportStart(), [])

  const add = () => {
    const pair = createPair()
    setAddedId(pair.id)
    change([...pairs, pair])
  }
  const remove = (pair: MetadataPair) => {
    change(pairs.filter((each) => each !== pair))
    addButton.current?.focus()
  }
  return (
    <Column>
      <FieldGroup label={label?.input} required={!!required}>
        <Column>
          {pairs.map((pair) => (
            <MetadataItem
              key={pair.id}
              item={pair}
              autoFocus={pair.id === addedId}
              onChange={(next) => change(pairs.map((each) => (each === pair ? next : each)))}
              onDelete={() => remove(pair)}
            />
          ))}
          {!pairs.length && (
            <Empty>
              <Translate id="no_metadata_label" defaultText="No names and values yet" />
            </Empty>
          )}
        </Column>
      </FieldGroup>
      <Row justify="end">
        <Button
          ref={addButton}
          tertiary
          width="fit-content"
          leftIcon={faPlus}
          text={<Translate id="add_more" defaultText="Add more" />}
          onClick={add}
        />
      </Row>
    </Column>
  )
}
