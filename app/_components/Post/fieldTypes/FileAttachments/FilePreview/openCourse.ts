import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'

const FEATURES =
  'location=no,menubar=no,resizable=no,status=no,titlebar=no,toolbar=no,top=0,left=0,width=900,height=700'

/**
 * Opens a course in a window of its own, which a second call uses again. The address holds the member's session keys: the
 * window is an empty one that frames the course, so that they stand neither in an address bar nor in the history.
 */
export function openCourse(id: number, title: string, address: string) {
  if (isNativeShell()) return void openExternal(address)
  const page = window.open('', `BRV_scormWindow${id}`, FEATURES)
  if (!page) return
  const course = page.document.createElement('iframe')
  course.referrerPolicy = 'no-referrer'
  course.allowFullscreen = true
  course.title = title
  course.src = address
  course.style.cssText = 'position: fixed; inset: 0; width: 100%; height: 100%; border: 0'
  page.document.title = title
  page.document.body.replaceChildren(course)
  page.focus()
}
