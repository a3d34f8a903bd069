import { decode, encodeURI as encode } from 'js-base64'

/** Records travel in a fragment as base64url of their UTF-8 JSON, which address parsers leave as it is. */
export const WebViewHelper = {
  encodeURI: (record: object): string => encode(JSON.stringify(record, (_, value: unknown) => value ?? null)),
  decodeURI: (fragment: string): string => decode(fragment),
}
