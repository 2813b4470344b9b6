import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { mainGround, webPage } from '#/server/core/webPage';

/** Where the Android SDK leaves the app that it has built for members. */
const folder = join(import.meta.dirname, '../../../android/app/build/outputs/apk/release');
const app = 'app-release.apk';

const look = `
  body { padding: 64px 24px; background: #f5f5f7; text-align: center; }
  img { width: 96px; border-radius: 21px; }
  h1 { margin: 16px 0 0; color: #222; }
  a { display: block; max-width: 340px; margin: 32px auto 0; border-radius: 24px; color: white; font-weight: 600;
    line-height: 48px; text-decoration: none; background: ${mainGround}; }`;

/** The page that offers the app to readers and new members in a browser. Until it is built, they go on in the browser. */
export function routes(server: FastifyInstance) {
  for (const unit of ['ShouYe/func/downloadapp', 'GeRenZhongXin/H5YaoQingHaoYou/func/YaoQingHaoYou']) {
    server.get(`/pelv/APP/${unit}.func`, (_request, reply) => {
      const way = existsSync(join(folder, app))
        ? '<p>安卓手机可直接安装</p>\n<a href="/app.apk" download>立即下载</a>'
        : '<p>安装包正在准备中，您可以先在浏览器中使用</p>\n<a href="/">立即打开</a>';
      const body = `<img src="/render/app/pelv/setting/mobile/resource/logo.png" alt="">\n<h1>Anvor之家</h1>\n${way}`;
      return reply.type('text/html; charset=utf-8').send(webPage({ title: '下载APP', look, body }));
    });
  }

  server.get('/app.apk', (_request, reply) => reply.sendFile(app, folder));
}
