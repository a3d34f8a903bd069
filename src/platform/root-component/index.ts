/** Registers the root under the name that the generated native projects and the browser page load. */
export { registerRootComponent as registerRoot } from 'expo'
