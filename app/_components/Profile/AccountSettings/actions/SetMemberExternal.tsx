/*
 * Turns a member external or internal after a question. Moving the switch only opens the dialog;
 * confirming sends one of two mutations, and the switch follows once the profile has changed.
 */
import { Checkbox } from 'kits/form-controls/formControlsIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useSetUserAsExternal } from '~/graphql/hooks/user/mutations/useSetUserAsExternal'
import { useSetUserAsInternal } from '~/graphql/hooks/user/mutations/useSetUserAsInternal'
import { answered } from '~/graphql/polyfill/useChange'
import { AdminLevel } from '~/types/typesIndex'
import type { MemberProps } from './MemberProps'

/** Shows what the record says: the switch turns once the change is confirmed. */
export function SetMemberExternal({ user: { id: userId, adminLevel, external } }: MemberProps) {
  const { openModal } = useModal()
  const { setUserAsExternal } = useSetUserAsExternal({ userId })
  const { setUserAsInternal } = useSetUserAsInternal({ userId })
  // Members of level `super` get no switch. The check comes after the hooks, whose order must not
  // change between renders.
  if (adminLevel === AdminLevel.super) return null

  const ask = (toExternal: boolean) => {
    const externalOrInternal = toExternal ? 'External' : 'Internal'
    const message = <Translate id="set_external_or_interal_confirmation" extraProps={{ externalOrInternal }} />
    // The answer must hold exactly the wanted state. When turning internal that is `false`; a
    // `null` or missing value counts as a failure.
    const isSet = (answer: { external?: boolean | null }) => answer.external === toExternal
    // Hands its promise to the dialog, so that a refusal can be shown there and tried again.
    const confirmAction = () =>
      toExternal ? answered(setUserAsExternal(), isSet) : answered(setUserAsInternal(), isSet)
    openModal(ModalTypes.confirmAction, { title: <Translate id="confirm" /> }, { message, confirmAction })
  }
  return (
    <Checkbox
      inlineLabel
      variant="switch"
      label={<Translate id="set_member_external" />}
      checked={!!external}
      onChange={(_, toExternal) => ask(toExternal)}
    />
  )
}
