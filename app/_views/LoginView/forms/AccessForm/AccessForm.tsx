/*
 * Collects a name, an email address and a formatted message, and sends them as a request for an
 * account. The two plain fields keep their own values and are read on submit, while the editor's
 * text lives in state. Success leads to the login screen with a word of thanks; a failure leaves
 * the visitor on the form.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { useHistory } from 'kits/router/AppRouter'
import { type SubmitEvent, useState } from 'react'
import { useNavigate } from 'react-router'
import { EditorPlace } from '~/_components/FormElements/RichTextEditor/EditorPlace'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import { useRequestAccess } from '~/graphql/hooks/session/sessionHooksIndex'
import { FormButton } from '../FormButton'
import { FormAuthContainer } from '../FormContainer/FormAuthContainer'
import { FormError } from '../FormError'
import { FormField } from '../FormField'
import { Link } from '../Link'
import { typedValues } from '../typedValues'
import { useFormToast } from '../useFormToast'

/**
 * Loaded apart from the form, with a placeholder in its place until the editor is there.
 */
const WysiwigEditor = lazyPart(() => import('~/_components/Wysiwyg'), <EditorPlace padded />)
/**
 * Kept outside of the component, so that the editor gets the same object at each render.
 */
const withoutImages = { emojiEnabled: true, imageEnabled: false }

/** Asks the operator for an account. */
export function AccessForm() {
  const { requestAccess, loading, error } = useRequestAccess()
  // The editor reports its text through `onChange`, so `typedValues` is asked for the other two
  // fields only.
  const [message, setMessage] = useState('')
  const howCanWeHelp = useTranslate({ id: 'how_can_we_help' })
  // Translated during the render, because a hook can't be called in the submit handler.
  const thanks = useTranslate({ id: 'contact_you_shortly' })
  const { showMessage } = useFormToast()
  const navigate = useNavigate()
  const history = useHistory()

  // The fields have to be read before the `await`: `currentTarget` is null once the event has been
  // dispatched. The result's own `error` decides what follows, since the `error` of the hook is,
  // in this closure, still the one from the render in which the form was submitted.
  const handleSubmit = async (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault()
    const { name, email } = typedValues<'name' | 'email'>(event.currentTarget)
    const { error: failure } = await requestAccess({ name, email, message })
    if (failure) return // the form tells why, and keeps what was written
    void navigate(loginRoutes.login)
    showMessage(thanks)
  }
  return (
    <FormAuthContainer>
      <form onSubmit={handleSubmit}>
        <FormField name="name" phrase="name" autoComplete="name" />
        <FormField name="email" type="email" phrase="email" autoComplete="email" />
        <WysiwigEditor
          placeholder={howCanWeHelp}
          pluginConfig={withoutImages}
          disableAutocomplete
          value={message}
          onChange={setMessage}
          history={history}
          padded
        />
        <FormButton text={<Translate id="submit" />} disabled={loading} />
        {error && <FormError error={error} />}
        <Link goBack>
          <Translate id="back_arrows" />
        </Link>
      </form>
    </FormAuthContainer>
  )
}
