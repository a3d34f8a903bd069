// The native side of Expo's `fetch`, which the app's own requests go through.
import type { Answer, PhoneRequest } from '../protocol'
import { NativeObject } from './NativeObject'
import { send } from './network'

const encode = (text: string) => new TextEncoder().encode(text)
/**
 * Undoes `encode` without a `TextDecoder`: each byte becomes one character, `escape` writes it as
 * a percent code, and `decodeURIComponent` reads the codes as UTF-8. The bytes C3 A9 become
 * `%C3%A9` and then `é`. Bytes that are not valid UTF-8 throw.
 */
const decode = (bytes: Uint8Array) =>
  decodeURIComponent(escape(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')))

/** Expo's response reads these through `super`, so they have to be getters. */
class NativeResponse extends NativeObject {
  answer: Answer & { url: string } = { url: '', status: 0, headers: [], body: '' }

  get url() {
    return this.answer.url
  }
  get status() {
    return this.answer.status
  }
  get _rawHeaders() {
    return this.answer.headers
  }
  async text() {
    return this.answer.body
  }
  async arrayBuffer() {
    return encode(this.answer.body).buffer
  }
  /**
   * Hands over the whole body at once, so no chunks follow as events.
   */
  async startStreaming() {
    return encode(this.answer.body)
  }
  cancelStreaming() {}
}

class NativeRequest extends NativeObject {
  constructor(private readonly response: NativeResponse) {
    super()
  }
  /**
   * Fills in the response that was passed to the constructor, which reads as status 0 with an
   * empty body until this resolves.
   */
  async start(url: string, { method, headers }: PhoneRequest, bytes?: Uint8Array | null) {
    const answer = await send({ url, method, headers, body: bytes ? decode(bytes) : undefined })
    this.response.answer = { ...answer, url }
  }
  cancel() {}
}

export const ExpoFetchModule = { NativeRequest, NativeResponse }
