/** Draws captions: words that layouts and tables ask for as pictures. */
import { type Picture, picture } from "../Picture";
import { colours, down, type Pen, type TextStyle } from "../pen";
import { captionOf, type Lettering } from "./captions";

/**
 * Each style must have a size, since the picture is measured from it. A style without a fill
 * leaves the colour to the pen.
 */
const styles: Record<Lettering, TextStyle> = {
  title: {
    size: 44,
    serif: true,
    fill: down("#FFF6D2", ["#F6CF7C", 0.55], "#D9963C"),
    outline: 6,
    outlineColour: "#24160B",
  },
  tab: { size: 30, weight: 700 },
  button: { size: 30, weight: 800, fill: "#F4FFF8", outline: 5, outlineColour: "#123330" },
  onGold: { size: 30, weight: 800, fill: "#4A2407" },
  onPaper: { size: 28, weight: 700, fill: "#3A2918" },
  label: { size: 24, weight: 700, outline: 5 },
  badge: { size: 22, weight: 700, fill: "#FFF7E4" },
};

/** Who is in the team has a jade pennant; all others are cinnabar. */
const pennantOf = (text: string) =>
  text === "上阵" ? down("#5FA396", "#1F4C49") : down(colours.cinnabar3, "#9C2418");

function draw(text: string, lettering: Lettering): Picture {
  const style = styles[lettering];
  const size = style.size!;
  // Spaces and digits count as half a letter. "天 赋" makes 2.5, which at size 44 gives a width of
  // 110 + 8 = 118; the badge "3折" makes 1.5 and gives 33 + 22 = 55.
  const letters = [...text].reduce((sum, letter) => sum + (/[ \d]/.test(letter) ? 0.5 : 1), 0);
  const width = Math.ceil(letters * size) + (lettering === "badge" ? 22 : 8);
  const height = lettering === "badge" ? 30 : Math.ceil(size * 1.25);
  const write = (pen: Pen) => {
    const [x, y] = [width / 2, height / 2];
    const line = { ...style, align: "center", fit: width } as const;
    if (lettering === "badge")
      pen.path(`M0,0 H${width} L${width - 8},15 L${width},30 H0Z`, pennantOf(text), {
        width: 2.5,
      });
    // A black copy, 3 lower, goes first so that the lettering covers all but its lower rim. Its
    // own fill and outline must follow the spread style to replace it.
    if (lettering === "title")
      pen.text(text, x, y + 3, { ...line, fill: "#000000", outline: 0, opacity: 0.45 });
    // The pennant's notch takes 8 from the right edge, so its text moves 4 to the left to look
    // centred.
    pen.text(text, lettering === "badge" ? x - 4 : x, y, line);
  };
  return picture(width, height, write, { bleed: [4, 4, 4, 6] });
}

/** The caption that a path names; nothing for other pictures. */
export function drawCaption(path: string): Picture | undefined {
  const caption = captionOf(path.slice(path.lastIndexOf("/") + 1));
  // Passing on undefined lets drawPicture go on to its next rules.
  return caption && draw(...caption);
}
