/*
 * Lists the rules of a group for editing, numbered from 1, with the button that adds another below
 * them. Rules and their readability both come from the dialog's form state. When the stored rules
 * couldn't be read, an error replaces the whole editor, so nothing can be added to a list that
 * isn't known.
 */
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { HorizontalLine } from '~/_components/FormElements/HorizontalLine'
import { useGroupModalContext } from '~/_components/Modals/modalBodies/GroupCreateEditModals/Context/GroupModalContextProvider'
import { unreadableRules } from '~/_components/Modals/modalBodies/GroupCreateEditModals/useGroupForm'
import { Translate } from '~/_translate/Translate'
import { AddAttribute } from './AddAttribute'
import { UserAttribute } from './UserAttribute'

const Rules = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })

/** The rules that choose the members of a group: who fits all of them is one. */
export function UserAttributesForm() {
  const { userAttributes: rules, areRulesReadable } = useGroupModalContext().state
  if (!areRulesReadable)
    return (
      <ErrorMessageBox>
        <Translate {...unreadableRules} />
      </ErrorMessageBox>
    )
  // The add button stands outside the condition, as a group without rules needs it for its first.
  // Keys are rule ids: removing rule 1 renumbers rule 2 but keeps its editor mounted.
  return (
    <>
      {rules.length > 0 && (
        <>
          <T6 as="h3">
            <Translate id="user_attributes" />
          </T6>
          <Rules tabIndex={-1}>
            {rules.map((rule, at) => (
              <UserAttribute key={rule.id} userAttribute={rule} number={at + 1} />
            ))}
          </Rules>
          <HorizontalLine styles={{ margin: 0 }} />
        </>
      )}
      <AddAttribute />
    </>
  )
}
