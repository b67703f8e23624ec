/*
 * Draws one mapping as a row in which the profile field, the sync key and the required mark can be
 * edited. It keeps no values itself: they come in with `userAttribute`, and a change goes out
 * through `onUpdate` with the row's id and the one property that changed. The memo helps only as
 * long as the parent passes the same handlers and lists from one render to the next.
 */
import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { memo } from 'react'
import { RemoveButton } from '~/_components/Buttons'
import {
  ProfileAttributePicker,
  type ProfileAttributePickerProps,
} from '~/_components/ProfileAttributeDropdown/ProfileAttributeDropdown'
import { useTranslate } from '~/_translate/useTranslate'
import type { RowHandlers } from '../SyncRows'
import type { AttributeMapping } from '../syncValues'

/**
 * `minmax(0, 1fr)` lets the first two columns shrink below the width of their content. On mobile
 * the four cells wrap into two lines of two.
 */
const Row = styled('div')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) minmax(0, 1fr) auto auto',
  alignItems: 'end',
  gap: '0.5rem',
  [`@media ${theme.mediaBreakpoints.mobile}`]: {
    gridTemplateColumns: 'repeat(2, minmax(0, 1fr))',
    paddingBottom: '0.5rem',
    borderBottom: `1px solid ${theme.color.neutral[200]}`,
    '& > :last-child': { justifySelf: 'end' },
  },
}))
const OwnKey = styled(T6)({ lineHeight: '2.5rem', overflowWrap: 'anywhere' })

interface SyncUserAttributeProps
  extends RowHandlers<AttributeMapping>,
    Pick<ProfileAttributePickerProps, 'fields' | 'suppressionList'> {
  userAttribute: AttributeMapping
}

/** One of perhaps many: a change draws its own row alone. */
export const SyncUserAttribute = memo(function SyncUserAttribute({
  userAttribute: { id, profileFormKey, syncKey, required, custom },
  suppressionList,
  fields,
  onUpdate,
  onRemove,
}: SyncUserAttributeProps) {
  // Serves as the accessible name too, because a placeholder is gone once the input has a value.
  const keyName = useTranslate({ id: 'sync_key', defaultText: 'Sync key' })
  // In a custom mapping both keys are fixed, while the required mark and the removal still work.
  // The suffix on its sync key is for display alone: the input is disabled, so that text can't
  // come back through `onUpdate`.
  return (
    <Row role="group" aria-label={profileFormKey}>
      {custom ? (
        <OwnKey>{profileFormKey}</OwnKey>
      ) : (
        <ProfileAttributePicker
          name="profileFormKey"
          value={profileFormKey}
          suppressionList={suppressionList}
          fields={fields}
          onChange={({ target }) => onUpdate(id, { profileFormKey: target.value })}
        />
      )}
      <Input
        name="syncKey"
        aria-label={keyName}
        placeholder={keyName}
        disabled={custom}
        value={custom ? `${syncKey}(read only)` : syncKey}
        onChange={({ target }) => onUpdate(id, { syncKey: target.value })}
      />
      <Checkbox
        inlineLabel
        fullWidth={false}
        name="required"
        label="Required"
        checked={required}
        onChange={(_, required) => onUpdate(id, { required })}
      />
      <RemoveButton name={profileFormKey} onClick={(event) => onRemove(id, event)} />
    </Row>
  )
})
