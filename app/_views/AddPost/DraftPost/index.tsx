/*
 * Shows nothing but a screen title, with its default text.
 */
import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function DraftPost() {
  return <ScreenTitle id="draft" defaultText="Draft" />
}
