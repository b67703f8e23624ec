/*
 * Draws one rule of a group: a choice between its three kinds, the editor that fits the kind, and
 * the button that removes it. The kind isn't stored but derived from the rule's name on each
 * render, so changing the name is what swaps the editor. All edits go to the form state that the
 * dialog shares.
 */
import { FieldGroup, RadioGroup } from 'kits/form-controls/formControlsIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { Column } from 'kits/settings-theme/themeIndex'
import { type ComponentType, useEffect } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { EventUserAttribute } from './EventUserAttribute'
import { emptyRule, kindOf, type RuleKind } from './Helpers/ruleKinds'
import { ProfileUserAttribute } from './ProfileUserAttribute'
import { RemoveAttribute } from './RemoveAttribute'
import { TrainingUserAttribute } from './TrainingUserAttribute'
import { type RuleEditorProps, useChangeRule } from './useChangeRule'

/**
 * Typed by RuleKind, so a new kind doesn't compile until it has an editor here.
 */
const userAttributeTypeMap: Record<RuleKind, ComponentType<RuleEditorProps>> = {
  profile: ProfileUserAttribute,
  event: EventUserAttribute,
  training: TrainingUserAttribute,
}
const kinds = [
  { value: 'profile', label: <Translate id="profile_field" /> },
  { value: 'event', label: 'Attended event' },
  { value: 'training', label: 'Completed course' },
]

interface UserAttributeProps extends RuleEditorProps {
  /** Its place among the rules, from 1. */
  number: number
}

export function UserAttribute({ userAttribute, number }: UserAttributeProps) {
  // Choosing another kind writes an empty rule of that kind over this one, so the old value isn't
  // carried into the new editor.
  const change = useChangeRule(userAttribute)
  const kind = kindOf(userAttribute.name)
  const Editor = userAttributeTypeMap[kind]
  const frame = usePassedFocus<HTMLDivElement>()
  // A rule that has just been added has no name yet. Its first combobox takes the focus on mount;
  // a rule that comes with a name leaves the focus alone.
  const isAdded = !userAttribute.name
  // biome-ignore lint/correctness/useExhaustiveDependencies: only as it appears
  useEffect(() => {
    if (isAdded) frame.current?.querySelector<HTMLElement>('[role=combobox]')?.focus()
  }, [])
  return (
    <div ref={frame}>
      <FieldGroup
        aria-label={useTranslate({ id: 'group_rule', defaultText: 'Rule %{number}', extraProps: { number } })}
      >
        <Column gap={1} style={{ padding: '0.5rem' }}>
          <RadioGroup
            aria-label={useTranslate({ id: 'type' })}
            options={kinds}
            value={kind}
            onChange={(_, chosen) => change(emptyRule(chosen as RuleKind))}
          />
          <Editor userAttribute={userAttribute} />
          <RemoveAttribute {...userAttribute} />
        </Column>
      </FieldGroup>
    </div>
  )
}
