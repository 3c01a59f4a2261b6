import type { Plugin } from "vite";

/** Packages under the MIT licence that bring no file with it, and whose notice it wants. */
const HOLDERS: Record<string, string> = {
  "pixi-dragonbones-runtime": "2012-2018 DragonBones team and other contributors",
  "qrcode-generator": "2009 Kazuhiko Arase",
};

const MIT = `Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation
files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy,
modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the
Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE
WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR
COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE,
ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;

/** Adds to the build's list of licences what stands in no file of these packages. */
export const notices = (): Plugin => ({
  name: "notices",
  enforce: "post",
  generateBundle: {
    order: "post",
    handler(_, { "licenses.md": list }) {
      // A build that makes no such list is left alone.
      if (list?.type !== "asset") return;
      // For a heading that starts with `## qrcode-generator - `, `name` is `qrcode-generator`, the
      // key in `HOLDERS`. The match takes in the line break, so the notice follows after one blank
      // line. The name has to be spelt as in the list, or nothing is added.
      list.source = `${list.source}`.replace(/^## (\S+) - .*\n/gm, (title, name) =>
        HOLDERS[name] ? `${title}\nCopyright (c) ${HOLDERS[name]}\n\n${MIT}\n` : title,
      );
    },
  },
});
