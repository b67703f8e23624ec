/*
 * Asks for a group's name and type and keeps both in the shared state of the group dialog.
 */
import { DebouncedInput, Select } from 'kits/form-controls/formControlsIndex'
import { typeMap } from '~/_components/Group/groupTables'
import { Translate } from '~/_translate/Translate'
import type { UserAttributeSource } from '~/types/typesIndex'
import { useGroupModalContext } from '../Context/GroupModalContextProvider'
import { GroupTypeOptions } from '../types'

/**
 * Enter in the name field calls onEnter, except while an input method is composing a character, as
 * in Japanese, where Enter only confirms the text. The type can be chosen for a new group only;
 * for an existing one the select is disabled.
 */
export function NameAndType({ onEnter }: { onEnter: () => void }) {
  const { state, setState, isNew } = useGroupModalContext()
  return (
    <>
      <DebouncedInput
        padded={false}
        autoFocus
        label={<Translate id="group_name" />}
        value={state.name}
        onChange={(name) => setState(() => ({ name }))}
        onKeyDown={({ key, nativeEvent }) => key === 'Enter' && !nativeEvent.isComposing && onEnter()}
      />
      <Select
        label={<Translate id="what_type_of_group_is_this" />}
        options={GroupTypeOptions.map((value) => ({ value, label: <Translate id={typeMap[value]} /> }))}
        value={state.type}
        disabled={!isNew}
        onChange={({ target }) => setState(() => ({ type: target.value as UserAttributeSource }))}
      />
    </>
  )
}
