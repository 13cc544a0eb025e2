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
    top: (isMeant = (_: Handle) => true): Handle | undefined => handles.filter(isMeant).at(-1),
    all: (): readonly Handle[] => handles,
    size: () => handles.length,
  };
}
