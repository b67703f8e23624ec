export interface RestEndpoint {
  /** Follows the tenant's main domain. */
  basePath: string
  /** Dotted path of the wanted value within the answer. */
  responseDataPath: string
  responseTransformer?: (response: Response) => Promise<unknown>
}

export const restEndpoints: Record<string, RestEndpoint> = {
  base: { basePath: '', responseDataPath: '' },
}
