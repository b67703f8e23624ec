/*
 * Edits one show/hide rule: whom an element is hidden for, who is excepted, and its custom CSS.
 * The stored rule only supplies the starting values; from then on the three states hold what is
 * entered, and Save sends them together under the element's id. The style passes through htmlOf on
 * its way into the editor and through styleOf on its way back, so plain CSS is saved rather than
 * HTML.
 */
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { Button } from 'kits/buttons/buttonIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { AsyncSearchAutoComplete } from '~/_components/AutoComplete/AsyncSearchAutoComplete'
import { CustomEditor } from '~/_components/FormElements/RichTextEditor/customEditorIndex'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { getSearchUserOrUserGroupEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useSetShowHideSetting } from '~/graphql/hooks/settings/mutations/useSetShowHideSetting'
import type { ShowHideRule, ShowHideTarget } from '~/graphql/hooks/settings/query/useShowHideSetting'
import { SearchEntityType } from '~/types/typesIndex'
import { htmlOf, styleOf } from './styleText'

/**
 * Keeps only type and id, as a stored target may carry more, such as a name. A missing rule or a
 * null list becomes an empty one.
 */
const targetsOf = (stored?: ShowHideTarget[] | null) => stored?.map(({ type, id }) => ({ type, id })) ?? []

interface TargetPickerProps {
  label: string
  autoFocus?: boolean
  /** Those to start with. */
  targets: ShowHideTarget[]
  onChange: (targets: ShowHideTarget[]) => void
}

/**
 * The targets are only the picker's default value; later choices are reported through onChange.
 * Targets without a search entity are not drawn. A chosen entity is cut back to the type and id
 * that a rule stores.
 */
const TargetPicker = ({ targets, onChange, ...field }: TargetPickerProps) => (
  <AsyncSearchAutoComplete
    {...field}
    multiple
    type={SearchEntityType.userAndGroup}
    defaultValue={targets.map(getSearchUserOrUserGroupEntity).filter((entity) => entity !== null)}
    onStateChange={(chosen) =>
      onChange(chosen.map(({ type, typeSpecificProps }) => ({ type, id: typeSpecificProps.id }) as ShowHideTarget))
    }
  />
)

interface RuleFormProps {
  id: string
  rule?: ShowHideRule | null
  closeModal: () => void
}

export function RuleForm({ id, rule, closeModal }: RuleFormProps) {
  // The initialisers run once, when the form is mounted. A rule that arrives later therefore
  // doesn't overwrite what has been entered, but the form must not be mounted before the rule is
  // there.
  const [showExclude, setShowExclude] = useState(() => targetsOf(rule?.showExclude))
  const [showInclude, setShowInclude] = useState(() => targetsOf(rule?.showInclude))
  // Held in state so that the editor's default value stays the same while the rule is fetched
  // again.
  const [shownStyle] = useState(() => htmlOf(rule?.customCSS ?? ''))
  /** What is shown is what is saved, also where the stored style was encoded and so had no effect. */
  const [customCSS, setCustomCSS] = useState(() => styleOf(shownStyle))
  const { setShowHideSetting } = useSetShowHideSetting()
  const { run, running, error } = useAction({ failure: 'here', close: closeModal })

  // The whole value is sent each time, also the parts that were not touched.
  const save = () => setShowHideSetting({ name: id, value: { showExclude, showInclude, customCSS } })
  return (
    <>
      <TargetPicker autoFocus label="Hide this element for:" targets={showExclude} onChange={setShowExclude} />
      <TargetPicker label="except for:" targets={showInclude} onChange={setShowInclude} />
      <CustomEditor
        label="Custom CSS"
        placeholder="customize your css here"
        disableAutocomplete
        pluginConfig={{ imageEnabled: false, emojiEnabled: true }}
        defaultValue={shownStyle}
        onChange={(html) => setCustomCSS(styleOf(html))}
      />
      <ModalButtons error={error}>
        <Button text="Save" rightIcon={faFloppyDisk} width="fit-content" loading={running} onClick={() => run(save)} />
      </ModalButtons>
    </>
  )
}
