/*
 * Lets a room admin pick and order the fields that tickets are counted by. The form stores only
 * field names; this component looks them up among the known fields for display and turns the
 * picker's result back into names. Saving and cancelling are left to SaveButton, which shares the
 * form through the edit context.
 */
import { FieldGroup } from 'kits/form-controls/formControlsIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { ownValue } from 'kits/react-tools/ownValue'
import { useStore } from 'kits/react-tools/useStore'
import { GoesWith } from 'kits/router/LeaveGate'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { leadTo } from '~/_helpers/leadTo'
import { useTranslate } from '~/_translate/useTranslate'
import { useHelpDeskDashboardEditContext } from '../HelpDeskDashboardEditContext'
import { SaveButton } from './SaveButton'
import { useIsLeavingPage } from './useIsLeavingPage'

/**
 * Loads the picker with its drag and drop code only once editing starts; the loader keeps 12rem
 * free until then.
 */
const CustomFieldsMapAutocomplete = lazyPart(
  () => import('./CustomFieldsMapAutocomplete'),
  <ContentLoader width="100%" height="12rem" />,
)

const Frame = styled('div')({ marginBottom: '1rem' })
const Choice = styled('div')({ marginBottom: '0.5rem' })

const title = { id: 'choose_ticket_counts', defaultText: 'Choose what is counted' }

/** Chooses by which fields the tickets are counted, and in which order. */
export function CustomFieldsMapsEditMode() {
  const { form, settings } = useHelpDeskDashboardEditContext()
  const { availableOptions, customHelpDeskDashboardFieldsMap: known } = settings.data
  // Subscribes to this one value, the ordered list of names.
  const names = useStore(form, ({ values }) => values.customHelpDeskDashboardFields)
  const isLeaving = useIsLeavingPage()
  const frame = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // When a focused element is removed, browsers let focus fall back to the body. Only then is
    // the frame passed as the second argument, so focus that already sits elsewhere is left out of
    // it.
    const hasPencilGone = document.activeElement === document.body
    leadTo(frame.current!, hasPencilGone ? frame.current : null, { block: 'nearest' }) // it opens below the counts
  }, [])
  // A tabIndex of -1 lets scripts focus the frame without adding a stop to the tab order.
  return (
    <Frame ref={frame} tabIndex={-1} role="group" aria-label={useTranslate(title)}>
      <FieldGroup>
        <GoesWith value="search">
          <RecordFields form={form} title={title} isLeaving={isLeaving}>
            <Choice>
              <CustomFieldsMapAutocomplete
                availableOptions={availableOptions}
                chosen={names.flatMap((name) => ownValue(known, name) ?? [])}
                onChange={(fields) =>
                  form.change(() => ({ customHelpDeskDashboardFields: fields.map(({ name }) => name) }))
                }
              />
            </Choice>
          </RecordFields>
        </GoesWith>
        <SaveButton />
      </FieldGroup>
    </Frame>
  )
}
