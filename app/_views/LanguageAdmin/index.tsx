import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function LanguageAdmin() {
  return <ScreenTitle id="languages" defaultText="Languages" />
}
