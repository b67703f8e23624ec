import { Input } from 'kits/form-controls/formControlsIndex'
import { useState } from 'react'
import { useSetShowHideSetting } from '~/graphql/hooks/settings/mutations/useSetShowHideSetting'
import { useShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { ActionForm } from '../ActionForm'
import { Code } from '../Code'
import { Section } from '../Section'

export function ShowHideSection() {
  const [name, setName] = useState('tab-private-post')
  const { data: rule } = useShowHideSetting({ name })
  const { setShowHideSetting } = useSetShowHideSetting()

  const save = (fields: FormData) => {
    const id = Number(fields.get('hiddenFrom'))
    const value = {
      showExclude: id ? [{ type: 'user' as const, id }] : [],
      showInclude: [],
      customCSS: String(fields.get('customCSS')),
    }
    return setShowHideSetting({ name, value })
  }

  return (
    <Section title="Show/hide rules">
      <Input label="Element id" value={name} onChange={({ target }) => setName(target.value)} />
      <Code value={rule} />
      <ActionForm action="Save rule" onRun={save}>
        <Input label="Hidden from the member with the id" name="hiddenFrom" inputMode="numeric" />
        <Input label="Style" name="customCSS" placeholder="opacity: 0.5" />
      </ActionForm>
    </Section>
  )
}
