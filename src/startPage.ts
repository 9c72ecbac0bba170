/** What the page shows until the game can draw: a sign that it loads, or that it failed and a way to try again. */
const page = document.getElementById('start')!;

const FADE = 400;

declare global {
  interface Window {
    /** Takes away the app's own start picture, where it has one. */
    closeLoadingView?: () => void;
  }
}

export const startPage = {
  fail(retry: () => void): void {
    page.classList.add('failed');
    page.querySelector('button')!.onclick = () => {
      page.classList.remove('failed');
      retry();
    };
  },
  close(): void {
    window.closeLoadingView?.();
    page.classList.add('gone');
    setTimeout(() => page.remove(), FADE);
  },
};
