// The right ground from the first moment on: the page waits for this script.
if (localStorage['app-theme'] === 'founding') document.body.className = 'founding-theme';

// All that .browserslistrc names can do this. Any engine reads this file; an older one would show an empty page.
function isTooOld() {
  try {
    new RegExp('(?<=a)b');
    return !Intl.Segmenter || !CSS.supports('color', 'color-mix(in srgb, red, red)');
  } catch (unknown) {
    return true;
  }
}

var tooOld =
  '<div style="position:fixed;top:0;right:0;bottom:0;left:0;z-index:9999;padding:40% 24px 0;' +
  'font:18px/1.6 sans-serif;text-align:center;color:#041d36;background:#7aabde">' +
  '<p>حدّث نظام جهازك ومتصفحك لاستخدام QuorvinPay.</p>' +
  '<p lang="en" dir="ltr" style="margin-top:24px">Update your device and its browser to use QuorvinPay.</p></div>';
if (isTooOld()) document.write(tooOld);
