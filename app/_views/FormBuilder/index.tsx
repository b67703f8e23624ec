import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function FormBuilder() {
  return <ScreenTitle id="form_builder" defaultText="Form builder" />
}
