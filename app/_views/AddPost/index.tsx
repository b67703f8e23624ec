/*
 * Renders nothing but the title of the screen, "New post" by default.
 */
import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function AddPost() {
  return <ScreenTitle id="new_post" defaultText="New post" />
}
