/** Handles in the order in which they came; the newest one still there is on top. */
export function createHandleStack<Handle>() {
  const handles: Handle[] = [];

  return {
    /** The returned function takes the handle away again. */
    register(handle: Handle): () => void {
      handles.push(handle);
      return () => {
        const index = handles.lastIndexOf(handle);
        if (index >= 0) handles.splice(index, 1);
      };
    },
    top: (): Handle | undefined => handles.at(-1),
    size: () => handles.length,
  };
}
