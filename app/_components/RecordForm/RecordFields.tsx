import { keyframes } from '@emotion/react'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { useLeftFields } from 'kits/react-tools/useLeftFields'
import { useStore } from 'kits/react-tools/useStore'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useEffect, useRef } from 'react'
import type { Location } from 'react-router'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import type { Phrase } from '~/_translate/useTranslate'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import type { RecordForm } from './createRecordForm'
import { MissingParts } from './MissingParts'

const pale = keyframes({ to: { opacity: 0.5 } })
/** Fields that take no changes yet look like it, if that lasts. */
const Fields = styled('div')({ display: 'contents', '&[inert] > *': { animation: `${pale} 150ms 300ms both` } })

interface RecordFieldsProps<Values extends object> {
  form: RecordForm<Values>
  /** Whether the way out leaves the form; there is no location when the dialog around is closed. */
  isLeaving?: (next?: Location) => boolean
  /** The edit goes on after a save. Else nothing can be typed once that has all it sends: it would go with the form. */
  outlivesSave?: boolean
  /** Says what is edited, where the heading above names only whose form it is. */
  title?: Phrase
  /** Where the form opens by itself after the next sign-in, by `useReopening`, if that isn't where it was opened. */
  formPath?: string
  children: ReactNode
}

/** Stands before the fields: those of the last round have gone by its effect, and the new ones may change values in theirs. */
function Opening({ form }: { form: Pick<RecordForm<object>, 'open'> }) {
  useEffect(() => form.open(), [form])
  return null
}

function LockableFields({ isLocked, children }: { isLocked: boolean; children: ReactNode }) {
  const fields = useRef<HTMLDivElement>(null)
  useLeftFields(fields, isLocked)
  return (
    <Fields ref={fields} inert={isLocked}>
      {children}
    </Fields>
  )
}

/** Stands around all fields of a record for as long as it is edited, and asks before unsaved changes are left. */
export function RecordFields<Values extends object>({
  form,
  isLeaving = () => true,
  outlivesSave = false,
  title,
  formPath,
  children,
}: RecordFieldsProps<Values>) {
  const { isKnown, isReady, isFinal, readFailure, missing, round } = useStore(form, ({ values: _, ...state }) => state)
  useEffect(() => form.expectLeft(), [form])
  useEffect(() => void form.begin(), [form])

  return (
    <>
      <UnsavedWorkGuard
        when={(next) => isLeaving(next) && form.isUnsaved()}
        title={title}
        formPath={formPath}
        {...form.work}
      />
      {!isReady && readFailure ? (
        <ReadFailure error={readFailure} onRetry={form.begin} />
      ) : !isKnown ? (
        <FormLoader />
      ) : (
        <HeldBack value={form.heldBack}>
          <MissingParts missing={missing} />
          <LockableFields key={round} isLocked={!isReady || (isFinal && !outlivesSave)}>
            <Opening form={form} />
            {children}
          </LockableFields>
        </HeldBack>
      )}
    </>
  )
}
