"""
Draws icons in the game's manner: shapes like painted wood, with one warm line around them all that is thicker below.

    from toy import *
    icon("icons/flag", [
        Rod("M22 12 V86", "wood", 8),
        Solid("M26 14 C40 6 52 22 80 12 V50 C52 60 40 44 26 52 Z", "red"),
        Mark("M26 44 C40 36 52 52 80 42 V50 C52 60 40 44 26 52 Z", shade("red")),
        shine("M32 19 C40 16 46 20 54 21"),
    ])

The grid is 96 x 96; keep 8 free on all sides. This writes content/pictures/icons/flag.svg, which is the source from then on.
"""
from math import cos, pi, sin
from pathlib import Path

PICTURES = Path(__file__).resolve().parents[2] / "content/pictures"
LINE = "#643A18"

# The face, its shade and its light.
PAINTS = {
    "red": ("#E4573D", "#BD3E29", "#F68D73"), "orange": ("#F2953D", "#CF7120", "#FFBE78"), "brass": ("#F8C85A", "#DE9A30", "#FFE69E"),
    "green": ("#6BB548", "#4A8C31", "#A2DB7C"), "teal": ("#45B5A4", "#2C8A7C", "#8ADDD0"), "blue": ("#4BA6CB", "#2F7FA0", "#93D6EC"),
    "purple": ("#9C76C9", "#7852A8", "#C9ACEB"), "pink": ("#F290A8", "#D3627F", "#FFC0CE"), "cream": ("#FFF8EA", "#EBD6B0", "#FFFFFF"),
    "wood": ("#C08350", "#935C33", "#E2AF7E"), "dark": ("#6B4529", "#4A2E1B", "#93684A"), "silver": ("#D3DCE2", "#A0AEB8", "#F6FAFC"),
    "skin": ("#F9CFA4", "#E5A876", "#FFE3C6"), "gray": ("#B9AC9C", "#8F8272", "#D9CFC3"), "night": ("#4F5E9C", "#364274", "#8492CF"),
}


def shade(paint):
    return PAINTS[paint][1]


def light(paint):
    return PAINTS[paint][2]


def number(value):
    return f"{value:.2f}".rstrip("0").rstrip(".")


def path(text, *values):
    """Fills numbers into a path: path("M{} {} H{}", 1, 2, 3)."""
    return text.format(*map(number, values))


def circle(x, y, radius, height=None):
    height = height or radius
    half = path("A{} {} 0 1 1", radius, height)
    return f"M{number(x - radius)} {number(y)} {half} {number(x + radius)} {number(y)} {half} {number(x - radius)} {number(y)} Z"


def box(x, y, width, height, corner=4):
    arc = path("a{} {} 0 0 1", corner, corner)
    across, down = width - 2 * corner, height - 2 * corner
    return (path("M{} {} h{} ", x + corner, y, across) + f"{arc} {number(corner)} {number(corner)} v{number(down)} "
            f"{arc} {number(-corner)} {number(corner)} h{number(-across)} {arc} {number(-corner)} {number(-corner)} "
            f"v{number(-down)} {arc} {number(corner)} {number(-corner)} Z")


def star(x, y, radius, depth=0.5, points=5, turn=-90):
    """Depth is how far out the inner corners lie, 0 to 1."""
    corners = []
    for i in range(points * 2):
        angle, reach = (turn + 180 / points * i) * pi / 180, radius if i % 2 == 0 else radius * depth
        corners.append(path("{} {}", x + reach * cos(angle), y + reach * sin(angle)))
    return "M" + " L".join(corners) + " Z"


class Mark:
    """Something painted on a shape."""

    def __init__(self, shape, paint, turn=None, opacity=None):
        self.shape, self.color = shape, PAINTS[paint][0] if paint in PAINTS else paint
        self.extra = (f' transform="{turn}"' if turn else "") + (f' opacity="{opacity}"' if opacity else "")

    def face(self):
        return f'<path d="{self.shape}" fill="{self.color}"{self.extra}/>'


class Stroke(Mark):
    """A line painted on a shape."""

    def __init__(self, shape, paint, width=4, turn=None, opacity=None):
        super().__init__(shape, paint, turn, opacity)
        self.width = width

    def face(self):
        return (f'<path d="{self.shape}" fill="none" stroke="{self.color}" stroke-width="{number(self.width)}" '
                f'stroke-linecap="round" stroke-linejoin="round"{self.extra}/>')


class Solid(Mark):
    """A shape of its own, which the line runs around."""

    def edge(self):
        return f'<path d="{self.shape}"{self.extra}/>'


class Rod(Stroke):
    """A thick line with round ends, which the line runs around."""

    def edge(self):
        return f'<path d="{self.shape}" fill="none" stroke-width="{number(self.width + 6)}"{self.extra}/>'


def shine(shape, width=4, opacity=0.75):
    return Stroke(shape, "#FFFFFF", width, opacity=opacity)


def icon(name, parts, size=96):
    """Writes the picture, with a grey twin for what is locked; size is its size in the game, in units of the canvas."""
    edges = "\n    ".join(part.edge() for part in parts if hasattr(part, "edge"))
    faces = "\n  ".join(part.face() for part in parts)
    file = PICTURES / f"{name}.svg"
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(f'''<svg xmlns="http://www.w3.org/2000/svg" width="{size}" height="{size}" viewBox="0 0 96 96" data-gray="true">
  <use href="#line" y="5" opacity="0.2"/>
  <g id="line" fill="{LINE}" stroke="{LINE}" stroke-width="6" stroke-linejoin="round" stroke-linecap="round">
    {edges}
  </g>
  <use href="#line" y="2.5"/>
  {faces}
</svg>
''')
