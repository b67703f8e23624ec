/*
 * Returns a function that shows the result of awarding a badge to several users in an information
 * dialog, as one list of successes and one of failures. A list that is missing from the result is
 * shown empty.
 */
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import type { AddBadgeToMultipleUsersMutation } from '~/graphql/gql/generated'
import { ResponseParagraph } from './ResponseParagraph'

type Result = NonNullable<AddBadgeToMultipleUsersMutation['addBadgeToMultipleUsers']>

/** Tells who got the badge, and who couldn't. */
export function useAwardReport() {
  const { openModal } = useModal()
  return ({ success, fail }: Result) =>
    openModal(ModalTypes.information, undefined, {
      paragraphs: [
        <ResponseParagraph key="success" label="Successful Associations" list={success ?? []} />,
        <ResponseParagraph key="fail" label="Failed Associations" list={fail ?? []} />,
      ],
    })
}
