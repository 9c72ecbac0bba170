/** What the page shows until the game can draw: a sign that it loads, or what went wrong and a way to try again. */
const page = document.getElementById('start')!;
const text = page.querySelector('p')!;
const button = page.querySelector('button')!;

export const startPage = {
  fail(retry: () => void): void {
    text.textContent = '游戏加载失败，请检查网络后重试';
    button.hidden = false;
    button.onclick = () => {
      text.textContent = '正在进入三国…';
      button.hidden = true;
      retry();
    };
  },
  close(): void {
    page.remove();
  },
};
