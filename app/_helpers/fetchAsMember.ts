import { fetchWithKeys } from 'kits/http/fetchWithKeys'
import { mayGetSessionKeys } from './isTenantAddress'

/** `fetch` for the data client, whose requests bring the member's keys with them. */
export const fetchAsMember = (address: RequestInfo | URL, request: RequestInit = {}) =>
  fetchWithKeys(String(address), request, mayGetSessionKeys)
