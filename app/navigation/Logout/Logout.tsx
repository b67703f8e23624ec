import { Loader } from 'kits/loaders/loaderIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useLogout } from '~/graphql/hooks/session/mutations/useLogout'

const Screen = styled('main')(({ theme }) => ({
  display: 'grid',
  placeItems: 'center',
  height: '100%',
  background: theme.color.neutral[50],
}))

export default function Logout() {
  const { error } = useLogout()
  return (
    <Screen>{error ? <ErrorMessageBox error={error} /> : <Loader size={40} isRelative text="Signing out..." />}</Screen>
  )
}
