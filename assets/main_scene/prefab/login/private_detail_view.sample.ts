/**
 * Stand-alone policy page, its text packed into the url itself.
 */
const words =
  "我们重视您的隐私。本政策说明我们收集哪些信息、为何收集，以及您如何查看和删除它们。<br/>".repeat(4);

/**
 * Percent-encoding is needed because the Chinese text and its <br/> tags may not stand raw in a
 * URL.
 */
export default { title: "隐私政策", url: `data:text/plain;charset=utf-8,${encodeURIComponent(words)}` };
