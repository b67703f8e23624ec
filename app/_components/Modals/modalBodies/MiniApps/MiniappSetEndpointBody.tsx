/*
 * Edits the path of a mini app. endpointOf takes the current path out of the full address for the
 * form to start with, and saving sends only the path with the ids of account and app. An empty
 * path hides the confirm button.
 */
import { ClearableInput } from 'kits/form-controls/formControlsIndex'
import { useStore } from 'kits/react-tools/useStore'
import { Translate } from '~/_translate/Translate'
import { useSetMiniAppEndpoint } from '~/graphql/hooks/miniApps/mutations/useSetMiniAppEndpoint'
import { endpointOf } from './endpointOf'
import type { MiniAppDialogProps } from './MiniAppDialogProps'
import { MiniAppForm } from './MiniAppForm'
import { useMiniAppForm } from './useMiniAppForm'

/** Under which path a mini app is reached. */
export default function MiniappSetEndpointBody(props: MiniAppDialogProps) {
  const { accountId, app } = props
  const { setMiniAppEndpoint } = useSetMiniAppEndpoint()
  const form = useMiniAppForm(props, {
    name: 'path',
    // An address ending in "//crew" fills the field with "/crew"; an app without an address starts
    // with an empty field.
    toValues: ({ metadata }) => ({ endpoint: endpointOf(metadata?.app_url) }),
    rules: { isStoredAs: (written, now) => now === `/${written}` }, // typed without its slash
    // The answer of the mutation is reduced to a boolean: the form gets false when nothing comes
    // back.
    save: async ({ endpoint }) => !!(await setMiniAppEndpoint({ accountId, miniAppId: app.id, endpoint })),
  })
  const endpoint = useStore(form, ({ values }) => values.endpoint)
  return (
    <MiniAppForm {...props} form={form} isComplete={({ endpoint }) => !!endpoint}>
      <ClearableInput
        autoFocus
        padded={false}
        label={<Translate id="set_endpoint" />}
        value={endpoint}
        onInputChange={(endpoint) => form.change(() => ({ endpoint }))}
      />
    </MiniAppForm>
  )
}
