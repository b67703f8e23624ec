/**
 * Where the scripts of others come from that administrators add to the client. Of a kind without an address nothing is
 * loaded.
 */
export const outsideScripts: Readonly<
  Record<'intercom' | 'googleTag' | 'facebook' | 'upscope' | 'adTaxi' | 'skyslope', string>
> = {
  intercom: import.meta.env.VITE_INTERCOM_URL ?? 'https://widget.intercom.io',
  googleTag: import.meta.env.VITE_GOOGLE_TAG_URL ?? 'https://www.googletagmanager.com',
  facebook: import.meta.env.VITE_FACEBOOK_URL ?? 'https://connect.facebook.net',
  upscope: import.meta.env.VITE_UPSCOPE_URL ?? 'https://code.upscope.io',
  adTaxi: import.meta.env.VITE_AD_TAXI_URL ?? '',
  skyslope: import.meta.env.VITE_SKYSLOPE_URL ?? 'https://cdn.skyslope.com',
}
