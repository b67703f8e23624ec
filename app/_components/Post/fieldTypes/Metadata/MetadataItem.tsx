import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/Button'
import { Input } from 'kits/form-controls/Input'
import { styled } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import type { MetadataPair } from './MetadataPair'

const Row = styled('div')({
  display: 'flex',
  alignItems: 'flex-end',
  gap: '0.5rem',
  // on phones the texts make room for the button
  '& > .input-wrapper': { minWidth: 0 },
  '& > button': { flex: 'none' },
})

interface MetadataItemProps {
  item: MetadataPair
  onChange: (item: MetadataPair) => void
  onDelete: () => void
  autoFocus?: boolean
}

export function MetadataItem({ item, onChange, onDelete, autoFocus }: MetadataItemProps) {
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  return (
    <Row>
      <Input
        label={<Translate id="name" defaultText="Name" />}
        value={item.name}
        autoFocus={autoFocus}
        onChange={({ target }) => onChange({ ...item, name: target.value })}
      />
      <Input
        label={<Translate id="value" defaultText="Value" />}
        value={item.value}
        onChange={({ target }) => onChange({ ...item, value: target.value })}
      />
      <Button tertiary width="fit-content" leftIcon={faTrash} aria-label={remove} onClick={onDelete} />
    </Row>
  )
}
