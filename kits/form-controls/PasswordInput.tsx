import { faEye } from '@fortawesome/free-solid-svg-icons/faEye'
import { faEyeSlash } from '@fortawesome/free-solid-svg-icons/faEyeSlash'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { type ComponentProps, useState } from 'react'
import { Input } from './Input'

export type PasswordInputProps = Omit<ComponentProps<typeof Input>, 'type' | 'suffix'>

/** A masked field with the button that shows what was typed. */
export function PasswordInput(props: PasswordInputProps) {
  const [isShown, setShown] = useState(false)
  const show = useText('show_password', 'Show password')
  const hide = useText('hide_password', 'Hide password')
  return (
    <Input
      autoComplete="new-password" // else browsers fill in the one that the member signs in with
      {...props}
      type={isShown ? 'text' : 'password'}
      suffix={
        <Icon icon={isShown ? faEyeSlash : faEye} label={isShown ? hide : show} onClick={() => setShown(!isShown)} />
      }
    />
  )
}
