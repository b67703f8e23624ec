/**
 * Builds a signed JWT in the browser with Web Crypto alone: header and payload become base64url
 * text, and the HMAC of that text is appended.
 */
const encoder = new TextEncoder()
/**
 * `btoa` takes only characters up to 255, so each byte becomes one character. The bytes fb ff give
 * '+/8=' and so '-_8'.
 */
const toBase64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '')
const encode = (part: object) => toBase64Url(encoder.encode(JSON.stringify(part)))

const header = {
  alg: 'HS256',
  typ: 'JWT',
  'Cross-Origin-Embedder-Policy': 'require-corp',
  'Cross-Origin-Opener-Policy': 'same-origin',
}

/** Signs a member's way into a meeting, for two hours. Empty when it can't be signed, such as on a page without https. */
export async function generateVideoToken(
  sdkKey: string,
  sdkSecret: string,
  meetingName: string,
  password = '',
  userIdentity = '',
  sessionKey = '',
  role = 1,
): Promise<string> {
  try {
    const iat = Math.round(Date.now() / 1000)
    const payload = {
      app_key: sdkKey,
      iat,
      exp: iat + 7200,
      tpc: meetingName,
      pwd: password,
      user_identity: userIdentity,
      session_key: sessionKey,
      role_type: role,
    }
    const content = `${encode(header)}.${encode(payload)}`
    const algorithm = { name: 'HMAC', hash: 'SHA-256' }
    // Outside secure contexts `crypto.subtle` is undefined, so this throws into the catch below.
    const key = await crypto.subtle.importKey('raw', encoder.encode(sdkSecret), algorithm, false, ['sign'])
    return `${content}.${toBase64Url(new Uint8Array(await crypto.subtle.sign('HMAC', key, encoder.encode(content))))}`
  } catch (error) {
    console.error(error)
    // The promise doesn't reject: a caller learns of the failure only by the empty string.
    return ''
  }
}
