export { useRequestAccess } from './mutations/useRequestAccess'
export { useResetPassword } from './mutations/useResetPassword'
export { useSendResetPasswordRequest } from './mutations/useSendResetPasswordRequest'
export { useFindMyApp } from './query/useFindMyApp'
