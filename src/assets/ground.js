// The right ground from the first moment on: the page waits for this script.
if (localStorage['app-theme'] === 'founding') document.body.className = 'founding-theme';
