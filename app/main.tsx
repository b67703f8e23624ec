import { isNativeShell } from 'kits/session-native/nativeShell'
import { isInText } from './Root/isInText'
import { randomUUID } from './Root/randomUUID'
import { ready } from './Root/ready'

Object.assign(window, { global: window })
crypto.randomUUID = randomUUID

if (isInText()) document.body.replaceChildren()
else if (isNativeShell()) document.addEventListener('deviceready', ready, { once: true })
else if (document.readyState !== 'loading') ready()
else document.addEventListener('DOMContentLoaded', ready, { once: true })
