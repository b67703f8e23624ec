export { useDebounce } from 'kits/react-tools/useDebounce'
