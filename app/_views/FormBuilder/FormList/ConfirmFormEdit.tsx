/*
 * Reads a form together with the folders that use it, then either names that use or skips the
 * question. A form is free if it is of type `profile` or no folder uses it; an effect then goes to
 * its editor and nothing is drawn. `PendingForm` stands in until the form is there.
 */
import { useEffect, useEffectEvent } from 'react'
import { generatePath, useNavigate } from 'react-router'
import { useMakeWayForRoute } from '~/_components/Modals/useMakeWayForRoute'
import { useTranslate } from '~/_translate/useTranslate'
import { useFormWithFolders } from '~/graphql/hooks/forms/formsHooksIndex'
import { routes } from '~/navigation/routes'
import { PendingForm } from '../PendingForm'
import { FormUse, foldersUsing } from './FormUse'

/** Tells whose posts an edit of a form would change. Where there are none, it leads to the form at once. */
export function ConfirmFormEdit({ formId }: { formId: number }) {
  useMakeWayForRoute()
  const navigate = useNavigate()
  const query = useFormWithFolders({ formId })
  const form = query.data
  const warning = useTranslate({ id: 'editing_forms_warning' })

  // False while the form is unread, so nobody is led away before its use is known.
  const isFree = !!form && (form.type === 'profile' || !foldersUsing(form).length)
  // As an effect event it sees the latest `navigate` and `formId` without being a dependency, so
  // the effect runs again only when `isFree` changes.
  const leave = useEffectEvent(() => void navigate(generatePath(routes.editForm, { formId: `${formId}` })))
  useEffect(() => {
    if (isFree) leave()
  }, [isFree])

  if (!form) return <PendingForm query={query} size={30} />
  if (isFree) return null
  return (
    <div>
      <FormUse form={form} maxCount={50} consequence={(folders) => `${warning} ${folders}.`} />
    </div>
  )
}
