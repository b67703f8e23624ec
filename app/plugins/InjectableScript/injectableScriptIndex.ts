export { InjectableScript } from './InjectableScript'
export { InjectableScriptSettings } from './InjectableScriptSettings'
