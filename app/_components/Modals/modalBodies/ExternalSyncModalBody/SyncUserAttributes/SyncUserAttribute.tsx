import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { RemoveButton } from '~/_components/Buttons'
import { ProfileAttributeDropdown } from '~/_components/ProfileAttributeDropdown/ProfileAttributeDropdown'
import type { AttributeMapping } from '../syncValues'

const Row = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) minmax(0, 1fr) auto auto',
  alignItems: 'end',
  gap: '0.5rem',
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    gridTemplateColumns: 'minmax(0, 1fr) auto',
    padding: '0.5rem 0',
    borderBottom: `1px solid ${theme.color.neutral[200]}`,
    '& > :nth-child(-n + 2)': { gridColumn: '1 / -1' },
  },
}))
const OwnKey = styled('div')({ lineHeight: '2.5rem', overflowWrap: 'anywhere' })

interface SyncUserAttributeProps {
  userAttribute: AttributeMapping
  /** Fields of the profile that have a mapping. */
  suppressionList: string[]
  onUpdate: (id: string, change: { key: string; value: string | boolean }) => void
  onRemove: (id: string) => void
}

/** One of perhaps many: a change draws its own row alone. */
export const SyncUserAttribute = memo(function SyncUserAttribute({
  userAttribute: { id, profileFormKey, syncKey, required, custom },
  suppressionList,
  onUpdate,
  onRemove,
}: SyncUserAttributeProps) {
  return (
    <Row role="group" aria-label={profileFormKey}>
      {custom ? (
        <OwnKey>{profileFormKey}</OwnKey>
      ) : (
        <ProfileAttributeDropdown
          name="profileFormKey"
          value={profileFormKey}
          suppressionList={suppressionList}
          onChange={({ target }) => onUpdate(id, { key: target.name, value: target.value })}
        />
      )}
      <Input
        name="syncKey"
        aria-label="Sync key"
        disabled={custom}
        value={custom ? `${syncKey}(read only)` : syncKey}
        onChange={({ target }) => onUpdate(id, { key: target.name, value: target.value })}
      />
      <Checkbox
        inlineLabel
        fullWidth={false}
        name="required"
        label="Required"
        checked={required}
        onChange={(_, value) => onUpdate(id, { key: 'required', value })}
      />
      <RemoveButton name={profileFormKey} onClick={() => onRemove(id)} />
    </Row>
  )
})
