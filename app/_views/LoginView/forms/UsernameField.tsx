import { useEffect, useRef } from 'react'
import { flushSync } from 'react-dom'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { FormField } from './FormField'

interface UsernameFieldProps {
  name?: string
  phrase: string
}

/** The user name, which a visitor types only once for all signed-out screens. */
export function UsernameField(field: UsernameFieldProps) {
  const { username, setUsername } = useLoginContext()
  const input = useRef<HTMLInputElement>(null)

  // Some password managers fill the field without telling the page: it looks once more before the form is sent.
  useEffect(() => {
    const form = input.current?.form
    const takeOver = () => flushSync(() => setUsername(input.current?.value ?? ''))
    form?.addEventListener('submit', takeOver)
    return () => form?.removeEventListener('submit', takeOver)
  }, [setUsername])

  return (
    <FormField
      {...field}
      inputRef={input}
      autoComplete="username"
      value={username}
      onChange={(event) => setUsername(event.target.value)}
    />
  )
}
