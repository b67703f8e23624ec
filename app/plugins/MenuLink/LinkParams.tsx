import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/buttonIndex'
import { FieldGroup, Input, Select } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useRef, useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { FieldColumn } from './FieldColumn'
import type { LinkParam } from './MenuLinkOptions'
import { useMenuLink } from './useMenuLink'
import { useParamRows } from './useParamRows'

const Row = styled('div')({
  display: 'flex',
  alignItems: 'flex-end',
  gap: '0.5rem',
  // on phones the fields make room for the button
  '& > .input-wrapper': { minWidth: 0 },
  '& > button, & > .icon': { flex: 'none' },
})

const userProperties = [
  { value: '', label: 'Select user property' },
  { value: 'email', label: 'email' },
  { value: 'id', label: 'id' },
]

const none: LinkParam[] = []

/** What the outside page is told of the member, by its address. */
export function LinkParams() {
  const { link, set } = useMenuLink()
  const { params = none } = link
  const rows = useParamRows(params)
  const [added, setAdded] = useState<number>()
  const addButton = useRef<HTMLButtonElement>(null)

  const change = (changed: LinkParam, part: Partial<LinkParam>) =>
    set(
      'params',
      params.map((param) => (param === changed ? { ...param, ...part } : param)),
    )
  const add = () => {
    setAdded(params.length)
    set('params', [...params, { name: '', value: '' }])
  }
  const deleteParam = useTranslate({ id: 'delete_param', defaultText: 'Delete param' })
  const remove = (removed: LinkParam) => {
    set(
      'params',
      params.filter((param) => param !== removed),
    )
    addButton.current!.focus()
  }
  return (
    <FieldGroup label="Parameters mapping (optional)">
      <FieldColumn>
        {rows.map(({ key, param }, index) => (
          <Row key={key}>
            <Input
              label="Param name"
              autoFocus={index === added && !param.name} // not a colleague's that comes to its place
              value={param.name}
              onChange={({ target }) => change(param, { name: target.value })}
            />
            <Icon icon={faArrowRight} size={1} style={{ height: '2.5rem' }} />
            <Select
              label="User property"
              options={userProperties}
              value={param.value}
              onChange={({ target }) => change(param, { value: `${target.value}` })}
            />
            <Button
              tertiary
              width="fit-content"
              leftIcon={faTrash}
              aria-label={deleteParam}
              onClick={() => remove(param)}
            />
          </Row>
        ))}
        <Button ref={addButton} tertiary width="fit-content" leftIcon={faPlus} text="Add param" onClick={add} />
      </FieldColumn>
    </FieldGroup>
  )
}
