import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Checkbox, CheckboxVariant } from 'kits/form-controls/Checkbox'
import { Icon } from 'kits/icons/Icon'
import { fadingIn } from 'kits/settings-theme/FadeIn'
import { styled, TextBody } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import type { FieldComponentProps } from '../FieldComponentProps'
import { ViewLabel } from '../ViewLabel'
import type { SavedMention } from './mentionForm'

const EXPAND_MAX_LENGTH = 8

const List = styled('ul')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: '0.25rem 1rem',
  margin: '0.5rem 0 0',
  padding: 0,
  listStyle: 'none',
  ...fadingIn,
})
const Group = styled('span')({ display: 'flex', alignItems: 'center', gap: '0.25rem' })

export function MentionViewMode({
  label,
  savedValue,
}: Pick<FieldComponentProps<string, SavedMention[]>, 'label' | 'savedValue'>) {
  const [isExpanded, setExpanded] = useState(false)
  if (!savedValue?.length) return null
  const isLong = savedValue.length > EXPAND_MAX_LENGTH
  return (
    <div>
      <ViewLabel>{label?.post}</ViewLabel>
      {isLong && (
        <Checkbox
          variant={CheckboxVariant.switch}
          inlineLabel
          label={`Show all ${savedValue.length} assignees`}
          checked={isExpanded}
          onChange={(_, next) => setExpanded(next)}
        />
      )}
      {(!isLong || isExpanded) && (
        <List>
          {savedValue.map(({ user_id, alias, group_id, group_name }) =>
            user_id ? (
              <TextBody as="li" key={`user-${user_id}`}>
                @{alias}
              </TextBody>
            ) : group_id ? (
              <TextBody as="li" key={`group-${group_id}`}>
                <Group>
                  <Icon icon={faUsers} size={1.5} />
                  {group_name}
                </Group>
              </TextBody>
            ) : null,
          )}
        </List>
      )}
    </div>
  )
}
