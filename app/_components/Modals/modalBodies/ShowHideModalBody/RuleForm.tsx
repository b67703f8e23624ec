import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { getSearchUserOrUserGroupEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useSetShowHideSetting } from '~/graphql/hooks/settings/mutations/useSetShowHideSetting'
import type { ShowHideRule, ShowHideTarget } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { SearchEntityType } from '~/types/typesIndex'
import { htmlOf, styleOf } from './styleText'

interface TargetPickerProps {
  label: string
  targets: ShowHideTarget[]
  onChange: (targets: ShowHideTarget[]) => void
  autoFocus?: boolean
}

function TargetPicker({ label, targets, onChange, autoFocus }: TargetPickerProps) {
  const [stored] = useState(() => targets.map(getSearchUserOrUserGroupEntity).filter((entity) => entity !== null))
  const handleChange = (chosen: SearchEntity[]) =>
    onChange(chosen.map(({ type, typeSpecificProps }) => ({ type, id: typeSpecificProps.id }) as ShowHideTarget))
  return (
    <AsyncSearchAutoComplete
      multiple
      autoFocus={autoFocus}
      type={SearchEntityType.userAndGroup}
      label={label}
      defaultValue={stored}
      onStateChange={handleChange}
    />
  )
}

const targetsOf = (stored?: ShowHideTarget[] | null) => stored?.map(({ type, id }) => ({ type, id })) ?? []

interface RuleFormProps {
  id: string
  rule?: ShowHideRule | null
  closeModal: () => void
}

export function RuleForm({ id, rule, closeModal }: RuleFormProps) {
  const [showExclude, setShowExclude] = useState(() => targetsOf(rule?.showExclude))
  const [showInclude, setShowInclude] = useState(() => targetsOf(rule?.showInclude))
  const [customCSS, setCustomCSS] = useState(rule?.customCSS ?? '')
  const [styleAtStart] = useState(() => htmlOf(customCSS))
  const { setShowHideSetting, loading } = useSetShowHideSetting()

  const save = async () => {
    if (loading) return
    try {
      await setShowHideSetting({ name: id, value: { showExclude, showInclude, customCSS } })
      closeModal()
    } catch {
      // the dialog stays for another try
    }
  }
  return (
    <>
      <TargetPicker autoFocus label="Hide this element for:" targets={showExclude} onChange={setShowExclude} />
      <TargetPicker label="except for:" targets={showInclude} onChange={setShowInclude} />
      <CustomEditor
        label="Custom CSS"
        placeholder="customize your css here"
        disableAutocomplete
        pluginConfig={{ imageEnabled: false, emojiEnabled: true }}
        defaultValue={styleAtStart}
        onChange={(html) => setCustomCSS(styleOf(html))}
      />
      <Button
        text="Save"
        rightIcon={faFloppyDisk}
        width="fit-content"
        style={{ alignSelf: 'end' }}
        loading={loading}
        onClick={save}
      />
    </>
  )
}
