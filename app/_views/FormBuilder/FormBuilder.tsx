/*
 * Shows the form editor and its preview side by side, or one at a time on phones, for the form
 * named in the address. FormBuilder loads the form and puts it in a context; the panes and the
 * saving bar below work on the form state held there. The bar appears once something is edited and
 * offers to revert or save. While no form is at hand, a pending view with a way back stands in its
 * place.
 */
import { faArrowLeft } from '@fortawesome/free-solid-svg-icons/faArrowLeft'
import { faFloppyDisk } from '@fortawesome/free-solid-svg-icons/faFloppyDisk'
import { faRotateLeft } from '@fortawesome/free-solid-svg-icons/faRotateLeft'
import { Button } from 'kits/buttons/buttonIndex'
import { lazyPart } from 'kits/loaders/lazyPart'
import { useFetchWhenIdle } from 'kits/loaders/useFetchWhenIdle'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { useStore } from 'kits/react-tools/useStore'
import { useRouteParams } from 'kits/router/Switch'
import { Spoken } from 'kits/settings-theme/Spoken'
import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { SavingToast } from 'kits/toasts/toastIndex'
import { useState } from 'react'
import { useNavigate } from 'react-router'
import { useFloatingBar } from '~/_components/FloatingActionIndicator'
import { usePreparedEditor } from '~/_components/FormElements/RichTextEditor/CustomEditor'
import { useSaveRecord } from '~/_components/RecordForm/useSaveRecord'
import { ToggleContextProvider, ToggleHeader } from '~/_components/Toggles'
import { glideThrough } from '~/_helpers/glideThrough'
import { Translate } from '~/_translate/Translate'
import { useForm } from '~/graphql/hooks/forms/formsHooksIndex'
import { routes } from '~/navigation/routes'
import { FormBuilderContextProvider, useFormBuilderContext, useShownForm } from './FormBuilderContext'
import { FormEditor } from './FormEditor/FormEditor'
import { findCards } from './FormEditor/findCards'
import { FormPreviewPlace } from './FormPreview/FormPreviewPlace'
import { PendingForm } from './PendingForm'

/**
 * The dynamic import keeps the preview's code out of this bundle until it is fetched, when drawn
 * or when idle.
 */
const FormPreview = lazyPart(() => import('./FormPreview'), <FormPreviewPlace />)

const Screen = styled('div')({ display: 'flex', flexDirection: 'column', height: '100%' })
/** On phones, where the floating bar says in its middle that the form is edited. */
const Top = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.5rem', padding: '0.5rem 1rem' })
/**
 * A flex child is by default no smaller than its content; minHeight 0 lets the panes shrink to the
 * screen and scroll by themselves.
 */
const Panes = styled('div')({ flex: 1, display: 'flex', minHeight: 0 })
/**
 * The rule for hidden is needed because display: flex in this style would otherwise win over what
 * the browser does for the attribute.
 */
const Pane = styled('div')({
  flex: '1 1 50%',
  display: 'flex',
  flexDirection: 'column',
  gap: '1rem',
  boxSizing: 'border-box',
  minWidth: 0,
  padding: '1rem 1rem 5rem',
  overflowY: 'auto',
  '&[hidden]': { display: 'none' },
})

function BackButton() {
  const navigate = useNavigate()
  return (
    <Button
      secondary
      width="fit-content"
      leftIcon={faArrowLeft}
      text={<Translate id="go_back" defaultText="Go back" />}
      onClick={() => void navigate(routes.forms)}
    />
  )
}

const updated = <Translate id="form_successfully_updated" defaultText="Form successfully updated" />

/**
 * The four bars part the singular from the plural, and smart_count picks between them: one name
 * gives "the field", two give "these fields" with the names joined by a comma.
 */
const updatedWithout = (names: string[]) => (
  <Translate
    id="form_updated_without_fields"
    defaultText="Form successfully updated. Meanwhile somebody else has removed the field “%{names}”. |||| Form successfully updated. Meanwhile somebody else has removed these fields: %{names}."
    extraProps={{ smart_count: names.length, names: names.join(', ') }}
  />
)

/** An element of its own: the bar's coming and going draws none of the fields anew. */
function SavingBar() {
  const { formState, takeRemovedNames } = useFormBuilderContext()
  const { save, isSaving } = useSaveRecord({
    form: formState,
    // Asked for as a function, since the removed names are known only after the save. Taking them
    // also clears them, so the next save doesn't tell of them again.
    savedText() {
      const names = takeRemovedNames()
      return names.length ? updatedWithout(names) : updated
    },
  })
  useFloatingBar({
    labelId: 'form_edited',
    isShown: useShownForm(({ isEdited }) => isEdited),
    actions: [
      {
        id: 'revertChanges',
        label: <Translate id="revert_changes" />,
        icon: faRotateLeft,
        extraButtonProps: { secondary: true, disabled: isSaving },
        // The reset is handed over rather than called, so that glideThrough can run it itself and
        // knows through findCards which elements are concerned.
        onClick: () => glideThrough(formState.reset, findCards),
      },
      { id: 'save', label: <Translate id="save" />, icon: faFloppyDisk, onClick: () => void save() },
    ],
  })
  return isSaving && <SavingToast />
}

function Builder() {
  const { isMobile } = useMobileDesktopMedia()
  // Kept here rather than in the toggles, which go away when the screen widens. When they return,
  // defaultSelected picks up the pane that was last shown.
  const [pane, setPane] = useState<'editor' | 'preview'>('editor')
  // Selects a single flag from the store, so typing into the form need not draw both panes anew.
  const isKnown = useStore(useFormBuilderContext().formState, ({ isKnown }) => isKnown)
  // Both panes show on a wide screen. On a phone the editor is merely hidden and keeps its state,
  // while the preview is taken out altogether.
  const isShown = (which: typeof pane) => !isMobile || pane === which

  return (
    <Screen>
      <SavingBar />
      {isMobile && (
        <Top>
          <BackButton />
          <ToggleContextProvider defaultSelected={pane === 'editor' ? 0 : 1}>
            <ToggleHeader
              variant="fullWidth"
              toggles={[
                { id: 'editor', label: <Translate id="form_fields_editor" />, onClick: () => setPane('editor') },
                { id: 'preview', label: <Translate id="form_preview" />, onClick: () => setPane('preview') },
              ]}
            />
          </ToggleContextProvider>
        </Top>
      )}
      <Panes>
        <Pane hidden={!isShown('editor')}>
          {!isMobile && <BackButton />}
          <FormEditor />
        </Pane>
        {isKnown && isShown('preview') && (
          <Pane>
            <FormPreview />
          </Pane>
        )}
      </Panes>
    </Screen>
  )
}

/** Where administrators say what members fill in when they write a post. */
export function FormBuilder() {
  // "12" gives 12; a missing or non-numeric id gives NaN, which becomes 0.
  const formId = Number(useRouteParams().formId) || 0 // of which there is none
  const query = useForm({ formId })
  const { data } = query
  // the preview would ask for one after the other
  useFetchWhenIdle(FormPreview)
  usePreparedEditor()
  // Remembers the last form that was loaded. If form 7 is open and its data turns empty, the
  // remembered 7 still matches the address and the builder stays. If the address moves on to form
  // 8, the ids differ and the pending view shows until 8 arrives.
  const [known, setKnown] = useState(data)
  useOnChange(data, (now) => now && setKnown(now))
  // the work on a form doesn't go with it when a colleague deletes it: the next save says so
  const form = data ?? (known?.id === formId ? known : undefined)
  // The key gives each form a provider of its own: moving to another id mounts everything below
  // afresh, so edits to one form can't carry over into the next.
  if (form)
    return (
      <FormBuilderContextProvider key={form.id} form={form}>
        <Spoken as="h1">{form.name}</Spoken>
        <Builder />
      </FormBuilderContextProvider>
    )
  return (
    <Pane>
      <BackButton />
      <PendingForm query={query} size={60} />
    </Pane>
  )
}
