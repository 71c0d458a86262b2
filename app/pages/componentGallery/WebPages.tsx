import { Text } from 'app/components/kit/Text';
import { WebView } from 'app/components/kit/WebView';
import { settings } from 'app/core/settings';
import { useState } from 'react';
import { Sample } from './Sample';

const article = `
  <h3>夏季空调清洗指南</h3>
  <p>使用前请先清洗滤网，<a href="/Search?key=滤网">购买原装滤网</a>，或致电
  <a href="tel:${settings.serviceHotline}">${settings.serviceHotline}</a>。</p>
  <img src="${settings.defaultShareImage}" width="900">
  <p>${'清洗后的空调制冷更快，也更省电。'.repeat(6)}</p>`;

/** Content made for desktop browsers: the image is 800 px wide, and its two halves open different pages. */
const wideContent = `
  <img src="${settings.defaultShareImage}" style="width: 800px; height: 800px" usemap="#halves">
  <map name="halves">
    <area shape="rect" coords="0,0,400,800" href="/Cart" alt="左半边">
    <area shape="rect" coords="400,0,800,800" href="/Search?key=滤网" alt="右半边">
  </map>
  <table border="1" style="width: 700px"><tr>
    ${['型号', '净重', '深度', '宽度', '高度', '能效'].map((name) => `<td>${name}</td>`).join('')}
  </tr></table>`;

/** Reports which data of the app a page's scripts can access. There must be none. */
const probe = `<p>...</p><script>
  var found = ['localStorage', 'cookie', 'parent'].filter(function (name) {
    try { return name === 'cookie' ? document.cookie !== undefined : name === 'parent' ? parent.document : window[name]; }
    catch (refusal) { return false; }
  });
  window.postRNMessage(found.join(', ') || 'nothing', 'onProbe');
</script>`;

export default function WebPages() {
  const [found, setFound] = useState('?');
  return (
    <>
      <Sample name="WebView: article content, with automatic height">
        <WebView Html={article} css="body { padding: 12px; }" />
      </Sample>
      <Sample name="WebView: content wider than the screen">
        <WebView Html={wideContent} />
      </Sample>
      <Sample name="data of the app that a page's scripts can access">
        <Text>{found}</Text>
        <WebView Html={probe} onMessage={({ data }) => setFound(String(data))} />
      </Sample>
    </>
  );
}
