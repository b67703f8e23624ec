const list = (text: string | undefined, otherwise: string[]) => text?.split(/[\s,]+/).filter(Boolean) ?? otherwise

const contentHost: string = import.meta.env.VITE_CONTENT_HOST ?? 'https://content.brevanto.example'

/**
 * What the operator of the platform supplies. A build sets its own values by these environment variables; lists are
 * separated by commas.
 *
 * | variable             | value                                                                                    |
 * | -------------------- | ---------------------------------------------------------------------------------------- |
 * | VITE_SIGN_IN_HOSTS   | the central sign-in site and the tools site, which never load a tenant's settings        |
 * | VITE_TENANT_HOSTS    | hosts, sub-hosts included, that a link to this client may name as the member's tenant    |
 * | VITE_BRASK_ADDRESS   | main address of the one tenant whose phone build isn't named after its host              |
 * | VITE_CONTENT_HOST    | address of the store that holds the logos and the files of hot updates                   |
 * | VITE_PRODUCT_SITE    | the product's public web site                                                            |
 * | VITE_SUPPORT_EMAIL   | shown to members who don't find their organisation                                       |
 * | VITE_SUPPORT_PHONE   | shown beside the operator's own description                                              |
 */
export const operator = {
  signInHosts: list(import.meta.env.VITE_SIGN_IN_HOSTS, ['login.brevanto.example', 'tools.brevanto.example']),
  tenantHosts: list(import.meta.env.VITE_TENANT_HOSTS, []),
  braskAddress: (import.meta.env.VITE_BRASK_ADDRESS as string | undefined) ?? 'https://brask.vexlo.example',
  contentHost,
  /** By the bundle id of the phone builds that serve any tenant. */
  logos: {
    'com.brevanto.all': `${contentHost}/logos/brevanto.png`,
    'com.halvaneos.hvall': `${contentHost}/logos/halvane-os.png`,
    'com.vexlo.larkmoor2': `${contentHost}/logos/larkmoor.png`,
  },
  productSite: (import.meta.env.VITE_PRODUCT_SITE as string | undefined) ?? 'https://www.brevanto.example',
  supportEmail: (import.meta.env.VITE_SUPPORT_EMAIL as string | undefined) ?? 'support@brevanto.example',
  supportPhone: (import.meta.env.VITE_SUPPORT_PHONE as string | undefined) ?? '+1 555 0100',
}
