import type { TenantContext } from '../context.ts'
import type { Route } from './routes.ts'

export const accounts = (_: TenantContext): Route[] => []
