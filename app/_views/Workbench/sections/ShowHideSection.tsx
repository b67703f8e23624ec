import { Button } from 'kits/buttons/buttonIndex'
import { Checkbox, Input } from 'kits/form-controls/formControlsIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useSetShowHideSetting } from '~/graphql/hooks/settings/mutations/useSetShowHideSetting'
import { useShowHideSetting } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { EditThemeContextProvider, useEditThemeContext } from '~/navigation/EditThemeContext'
import { ActionForm } from '../ActionForm'
import { Code } from '../Code'
import { Section } from '../Section'

const Elements = styled('div')({ display: 'flex', flexWrap: 'wrap', gap: '1rem', padding: '0.5rem' })

/** What a screen would wrap, each under an id of its own. */
function WrappedElements({ name }: { name: string }) {
  const { mode, toggleMode } = useEditThemeContext()!
  const [clicks, setClicks] = useState(0)
  const count = () => setClicks(clicks + 1)
  return (
    <>
      <Checkbox label="Edit the theme" inlineLabel variant="switch" checked={mode === 'edit'} onChange={toggleMode} />
      <Elements>
        <ShowHideWrapper id={name}>
          <Button tertiary width="8rem" text={`Clicked ${clicks}`} onClick={count} />
        </ShowHideWrapper>
        <ShowHideWrapper id="workbench-inner" variant="inner">
          <Button secondary width="10rem" text="Outlined inside" onClick={count} />
        </ShowHideWrapper>
      </Elements>
    </>
  )
}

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
      <EditThemeContextProvider>
        <WrappedElements name={name} />
      </EditThemeContextProvider>
      <Code value={rule} />
      <ActionForm action="Save rule" onRun={save}>
        <Input label="Hidden from the member with the id" name="hiddenFrom" inputMode="numeric" />
        <Input label="Style" name="customCSS" placeholder="opacity: 0.5" />
      </ActionForm>
    </Section>
  )
}
