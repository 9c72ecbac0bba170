/** Puts a text where the player can paste it; false when the browser refuses. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return copySelection(text);
  }
}

/** Pages without https have no clipboard of their own, but may copy what is selected. */
function copySelection(text: string): boolean {
  const field = document.createElement('textarea');
  Object.assign(field.style, { position: 'fixed', opacity: '0' });
  field.value = text;
  document.body.append(field);
  field.select();
  const copied = document.execCommand('copy');
  field.remove();
  return copied;
}
