/** A real iPhone cannot reach the computer's loopback, so `npm run ios` may name the computer instead. */
export function withSandboxHost(text: string): string {
  const host = process.env.EXPO_PUBLIC_SANDBOX_HOST
  return host ? text.replaceAll('//localhost:', `//${host}:`) : text
}
