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

/** Tells what a page's scripts can reach; nothing of the app's may be among it. */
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
      <Sample name="WebView: a piece of an article, as high as its content">
        <WebView Html={article} css="body { padding: 12px; }" />
      </Sample>
      <Sample name="what a page's scripts reach of the app">
        <Text>{found}</Text>
        <WebView Html={probe} onMessage={({ data }) => setFound(String(data))} />
      </Sample>
    </>
  );
}
