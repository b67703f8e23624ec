/*
 * Gathers the settings of a new mini app in a form and creates it through `useCreateMiniApp`.
 * Name, framework, file and ticked boxes are state of the component; the boxes are drawn from the
 * `extras` table, whose values are the keys sent along. `useAction` runs the request, during which
 * the fields are inert, and provides the error shown at the end of the dialog. When it closes the
 * dialog, the new id is handed to `miniAppCreatedCB`.
 */
import { faFileZipper } from '@fortawesome/free-solid-svg-icons/faFileZipper'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Checkbox, DebouncedInput, FieldGroup, Select } from 'kits/form-controls/formControlsIndex'
import { useIsGone } from 'kits/react-tools/useIsGone'
import { Column, T7 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import { FileButton } from '~/_components/Buttons/FileButton'
import { Progress } from '~/_components/FormElements/Progress'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { type MiniAppExtras, useCreateMiniApp } from '~/graphql/hooks/miniApps/mutations/useCreateMiniApp'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { enumeration } from '~/types/enumeration'
import { CloseButton, DialogEnd, DialogFields } from './dialogParts'

const BaseFrameworkTypes = enumeration('moreComing', 'php', 'zip_frontend')
const BaseFrameworkOptions = [
  { label: <Translate id="more_coming_soon" />, value: BaseFrameworkTypes.moreComing, disabled: true },
  { label: <Translate id="php_brevanto_plugin_framework" />, value: BaseFrameworkTypes.php },
  { label: <Translate id="sketch_upload" />, value: BaseFrameworkTypes.zip_frontend },
]

/** By the phrases of their boxes. */
const extras = {
  database_options: { add_mysql_db: 'wantsMySQL', add_postgres_db: 'wantsPostgresql' },
  loop_options: {
    add_training_room: 'wantsTraining',
    add_support_room: 'wantsSupport',
    add_realtime_chat_room: 'wantsChat',
  },
} as const

interface CreateMiniAppProps extends ModalBodyProps {
  accountId: number
  /** Called once the dialog has closed. The id is missing where it isn't known, or nobody has waited for it. */
  miniAppCreatedCB: (miniAppId?: number) => void
}

export default function CreateMiniApp({ accountId, miniAppCreatedCB, closeModal }: CreateMiniAppProps) {
  const [name, setName] = useState('')
  const [type, setType] = useState<string>(BaseFrameworkTypes.php)
  const [sketch, setSketch] = useState<File>()
  // Holds only boxes that have been touched: a key is missing until its box is first ticked, and
  // false once it is unticked. Both are drawn as unticked through `!!`.
  const [wants, setWants] = useState<MiniAppExtras>({})
  const { createMiniApp, progressValue } = useCreateMiniApp()
  // A ref and not a state, because `close` may run before the next drawing: it would then still
  // see the old value of a state, and the id would be lost.
  const createdId = useRef<number>(undefined)
  const isGone = useIsGone()
  const { run, running, error, forgetError } = useAction({
    failure: 'here',
    // Keeps to the order promised for `miniAppCreatedCB`: the dialog closes first, so the callback
    // can open or show something else. The id is read only now, after `create` has had its chance
    // to store it.
    close() {
      closeModal()
      miniAppCreatedCB(createdId.current)
    },
  })
  const progressName = useTranslate({ id: 'uploading', defaultText: 'Uploading' })
  const create = async () => {
    // The ticked boxes become properties beside the name and type: ticking the one for MySQL adds
    // `wantsMySQL: true`, and a box never touched adds nothing.
    const app = await createMiniApp({ accountId, name, type, sketch, ...wants })
    // Once the dialog has gone, nobody waits for the app any more and the id is not kept. It stays
    // undefined too where the reply holds no app.
    if (!isGone.current) createdId.current = app?.id
  }
  // The guard and the create button both depend on the name: with an empty one there is nothing to
  // guard and nothing to press. The inner fields are inert during the request, but the cancel
  // button lies outside them, so the dialog can be left during a long upload. A change that
  // bubbles up from a field clears the last error.
  return (
    <DialogFields>
      <UnsavedWorkGuard when={() => !!name} />
      <DialogFields inert={running} onChange={forgetError}>
        <DebouncedInput
          autoFocus
          padded={false}
          label={<Translate id="miniapp_name" />}
          value={name}
          onChange={setName}
        />
        <Select
          label={<Translate id="base_container_framework_type" />}
          options={BaseFrameworkOptions}
          value={type}
          onChange={({ target }) => setType(String(target.value))}
        />
        {type === BaseFrameworkTypes.zip_frontend && (
          <FieldGroup label={<Translate id="zip_file_miniapp_label" />}>
            <FileButton
              secondary
              accept=""
              width="fit-content"
              text={<Translate id="add_file" />}
              rightIcon={faFileZipper}
              onFiles={([file]) => file && setSketch(file)}
            />
            {sketch && (
              <T7 as="div" style={{ marginTop: '0.5rem', overflowWrap: 'anywhere' }}>
                {sketch.name}
              </T7>
            )}
          </FieldGroup>
        )}
        {Object.entries(extras).map(([title, boxes]) => (
          <FieldGroup key={title} label={<Translate id={title} />}>
            <Column>
              {Object.entries(boxes).map(([phrase, key]: [string, keyof MiniAppExtras]) => (
                <Checkbox
                  key={key}
                  inlineLabel
                  noBorder
                  label={<Translate id={phrase} />}
                  checked={!!wants[key]}
                  onChange={(_, isWanted) => setWants((before) => ({ ...before, [key]: isWanted }))}
                />
              ))}
            </Column>
          </FieldGroup>
        ))}
      </DialogFields>
      <DialogEnd error={error}>
        {running && sketch && <Progress value={progressValue} aria-label={progressName} style={{ width: '100%' }} />}
        <CloseButton id="cancel" onClick={closeModal} />
        {name && (
          <Button
            width="fit-content"
            text={<Translate id="create_miniapp" />}
            rightIcon={faPlus}
            loading={running}
            onClick={() => run(create)}
          />
        )}
      </DialogEnd>
    </DialogFields>
  )
}
