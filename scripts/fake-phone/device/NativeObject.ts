/** What Expo's modules and shared objects have in common. None of them ever sends an event here. */
export class NativeObject {
  addListener() {
    return { remove() {} }
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  release() {}
}
