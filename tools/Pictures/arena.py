"""
Draws the arena: a makers' fair after dark, with two work tables under lamps, the player's in blue and the opponent's in red.

    python3 tools/Pictures/arena.py

A season's fair repeats to both sides, so everything in it keeps away from the left and right edge or crosses both alike.
"""
from math import cos, pi, sin
from ranks import CROWN, GOLD, HAMMER, SILVER, VIOLET, WRENCH
from toy import LINE, PAINTS, PICTURES, box, circle, path, star

NIGHT, DUSK, GLOW = "#2B2452", "#43357A", "#FFD98A"
BLUE, RED = ("#3E8FC2", "#2A6891", "#8FCBEA"), ("#D9573F", "#9C3322", "#F5A08C")


def fill(shape, color, extra=""):
    return f'<path d="{shape}" fill="{color}"{extra}/>'


def line(shape, color, width, extra=""):
    return f'<path d="{shape}" fill="none" stroke="{color}" stroke-width="{width}" stroke-linecap="round" stroke-linejoin="round"{extra}/>'


def outlined(shape, color, width=6):
    return fill(shape, color, f' stroke="{LINE}" stroke-width="{width}" stroke-linejoin="round"')


def write(name, width, height, parts, border=None):
    file = PICTURES / f"{name}.svg"
    file.parent.mkdir(parents=True, exist_ok=True)
    edge = f' data-border="{border}"' if border else ""
    head = f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {width} {height}"{edge}>'
    file.write_text("\n  ".join([head, *parts]) + "\n</svg>\n")


def bulbs(x, y, width, drop, count):
    """A string of lamps between two poles."""
    colors = [GLOW, "#F68D73", "#8FCBEA", "#C9ACEB"]
    parts = [line(path("M{} {} Q{} {} {} {}", x, y, x + width / 2, y + drop * 2, x + width, y), "#1E1940", 3)]
    for i in range(count):
        t = (i + 0.5) / count
        left, top = x + width * t, y + 4 * drop * t * (1 - t)
        color = colors[i % len(colors)]
        parts += [fill(circle(left, top + 8, 15), color, ' opacity="0.22"'), fill(circle(left, top + 8, 6.5), color)]
    return parts


def wheel(x, y, radius):
    """The big wheel behind the stalls."""
    spokes = [(x + radius * cos(a), y + radius * sin(a)) for a in (2 * pi * i / 12 for i in range(12))]
    parts = [line(path("M{} {} L{} {} L{} {}", x - radius * 0.55, y + radius * 1.4, x, y, x + radius * 0.55, y + radius * 1.4), "#372D66", 12),
             line(circle(x, y, radius), "#4E4189", 8), line(circle(x, y, radius * 0.62), "#4E4189", 4)]
    parts += [line(path("M{} {} L{} {}", x, y, *spoke), "#4E4189", 4) for spoke in spokes]
    for i, (left, top) in enumerate(spokes):
        parts += [fill(box(left - 12, top, 24, 20, 6), "#5B4C9C"), fill(box(left - 8, top + 4, 16, 8, 3), GLOW if i % 3 else "#F68D73")]
    return [*parts, fill(circle(x, y, 11), GLOW)]


def stall(x, base, width, height, paint, sign, snow):
    """A maker's stall: a striped awning over a lit counter with models on it."""
    face, shade_, light_ = paint
    top, eaves = base - height, base - height * 0.62
    stripes, step = [], width / 6
    for i in range(6):
        left = x + step * i
        slope = width * 0.08
        upper = [x + slope + (width - 2 * slope) * j / 6 for j in (i, i + 1)]
        color = face if i % 2 == 0 else "#E9DDF3"
        stripes.append(fill(path("M{} {} H{} L{} {} A{} {} 0 0 1 {} {} Z", upper[0], top, upper[1], left + step, eaves,
                                 step / 2, step / 2, left, eaves), color))
    inner = x + 10
    parts = [fill(path("M{} {} h{} V{} h{} Z", inner, eaves, width - 20, base, 20 - width), "#6A4A2E"),
             fill(path("M{} {} h{} V{} h{} Z", inner + 6, eaves, width - 32, base - height * 0.22, 32 - width), GLOW),
             fill(path("M{} {} h{} v14 h{} Z", inner + 6, eaves, width - 32, 32 - width), "#DE9A30", ' opacity="0.55"')]
    shelf = base - height * 0.22
    for i, kind in enumerate(("house", "tower", "boat") if width > 150 else ("tower", "house")):
        parts += model(x + width * (0.25 + 0.25 * i if width > 150 else 0.34 + 0.32 * i), shelf, kind)
    parts += [fill(box(x - 2, shelf, width + 4, 12, 4), "#C08350"), fill(path("M{} {} h{} V{} h{} Z", x + 4, shelf + 12, width - 8, base, 8 - width), shade_),
              *(line(path("M{} {} V{}", x + 4 + (width - 8) * i / 5, shelf + 14, base), "#1E1940", 2, ' opacity="0.3"') for i in range(1, 5)),
              *stripes, fill(path("M{} {} H{} v-10 H{} Z", x + width * 0.07, top + 4, x + width * 0.93, x + width * 0.07), light_)]
    if snow:
        parts.append(fill(path("M{} {} Q{} {} {} {} T{} {} V{} Q{} {} {} {} Z", x + width * 0.05, top + 8, x + width * 0.25, top + 22, x + width * 0.45,
                               top + 9, x + width * 0.95, top + 8, top - 12, x + width / 2, top - 26, x + width * 0.05, top - 12), "#F2F6FF"))
    mast = top - (20 if snow else 8)
    return parts + [line(path("M{} {} V{}", x + width / 2, mast, mast - 26), "#1E1940", 4),
                    fill(path("M{} {} l34 9 l-34 9 Z", x + width / 2, mast - 26), sign)]


def model(x, base, kind):
    """A small model on a counter, dark against the light."""
    shapes = {"house": "M-13 0 V-18 H13 V0 Z M-18 -17 L0 -34 L18 -17 Z", "tower": "M-8 0 V-34 H8 V0 Z M-13 -33 L0 -50 L13 -33 Z",
              "boat": "M-20 -10 H20 L12 0 H-12 Z M-2 -12 V-40 L16 -14 Z"}
    return [fill(shapes[kind], "#8A5A33", f' transform="translate({x:.0f} {base:.0f})"')]


def tree(x, base, size, snow):
    if snow:
        layers = [(0, 46, 40), (-26, 38, 40), (-52, 28, 38)]
        parts = [line(f"M{x} {base} v-18", "#2A2146", 10 * size)]
        for lift, half, high in layers:
            y = base - 12 + lift * size
            parts += [fill(path("M{} {} L{} {} L{} {} Z", x - half * size, y, x, y - high * 1.5 * size, x + half * size, y), "#2F5B66"),
                      fill(path("M{} {} L{} {} L{} {} Q{} {} {} {} Z", x - half * 0.5 * size, y - high * 0.72 * size, x, y - high * 1.5 * size, x + half * 0.5 * size,
                                y - high * 0.72 * size, x, y - high * 0.5 * size, x - half * 0.5 * size, y - high * 0.72 * size), "#F2F6FF")]
        return parts
    leaves = [(-24, -66, 27, "#B4552F"), (22, -70, 29, "#C76A2E"), (0, -96, 31, "#DB8436"), (-2, -64, 24, "#C76A2E")]
    return [line(f"M{x} {base} V{base - 70 * size:.0f}", "#4A2E3B", 12 * size),
            *(fill(circle(x + dx * size, base + dy * size, r * size), color) for dx, dy, r, color in leaves),
            fill(circle(x - 8 * size, base - 104 * size, 12 * size), "#F2A65A", ' opacity="0.7"')]


def fair(name, snow):
    """The ground is where people stand; above the roofs the picture is clear, for the sky behind it."""
    ground, far = 500, "#3A2F6B"
    parts = [fill("M0 372 Q120 318 240 352 T480 340 T720 352 T960 372 V640 H0 Z", far),
             *wheel(700, 210, 118), *bulbs(0, 168, 480, 34, 11), *bulbs(480, 168, 480, 34, 11)]
    parts += [line(f"M{x} 168 V{ground}", "#1E1940", 7) for x in (0, 480, 960)]
    trees = [(262, 0.95), (452, 0.75), (520, 0.7), (938, 0.8), (22, 0.8)]
    for x, size in trees:
        parts += tree(x, ground - 4, size, snow)
    stalls = [(56, 168, 196, BLUE, "#F8C85A"), (300, 132, 168, VIOLET, "#8FCBEA"), (560, 176, 204, RED, "#F8C85A"),
              (772, 140, 174, PAINTS["teal"], "#F68D73")]
    for x, width, height, paint, sign in stalls:
        parts += stall(x, ground, width, height, paint, sign, snow)
    floor, joint = ("#C9D3F0", "#A9B5DE") if snow else ("#5A4A86", "#4B3D74")
    parts += [fill(f"M0 {ground - 6} H960 V640 H0 Z", floor), fill(f"M0 {ground - 6} H960 V{ground} H0 Z", "#FFFFFF" if snow else "#7563A6")]
    for row, y in enumerate((522, 552, 590)):
        parts.append(line(f"M0 {y} H960", joint, 3))
        parts += [line(f"M{x} {y} V{(552, 590, 640)[row]}", joint, 3) for x in range(40 + 40 * (row % 2), 960, 80)]
    for x, width, _, _, _ in stalls:
        parts.append(fill(f"M{x + 12} {ground - 2} H{x + width - 12} L{x + width + 8} 548 H{x - 8} Z", GLOW, ' opacity="0.18"'))
    if snow:
        parts += [fill(circle(20 + i * i * 37 % 920, 30 + i * 173 % 430, 3 + i % 3), "#FFFFFF", ' opacity="0.85"') for i in range(46)]
    else:
        parts += [fill("M0 0 Q10 -9 20 0 Q10 9 0 0 Z", ("#DB8436", "#C76A2E", "#F2A65A")[i % 3],
                       f' transform="translate({31 + i * 157 % 909} {516 + i * 47 % 112}) rotate({i * 53 % 360})"') for i in range(22)]
    write(f"TextureUI/Arena/ArenaMainPanel/Other/{name}", 960, 640, parts)


def sky():
    stops = [(0, "#1F1A42"), (0.4, "#3A2D70"), (0.75, "#6A479C"), (1, "#A968B4")]
    write("arena/sky", 16, 640, ['<linearGradient id="a" x1="0" y1="0" x2="0" y2="1">',
                                 *(f'  <stop offset="{at}" stop-color="{color}"/>' for at, color in stops), "</linearGradient>",
                                 fill("M0 0 H16 V640 H0 Z", "url(#a)")])


def lamp():
    """A work lamp on its cord; the light below it is a picture of its own, to be coloured."""
    shade_ = "M60 70 Q62 46 80 46 H100 Q118 46 120 70 L154 118 H26 Z"
    write("arena/lamp", 180, 160, [line("M90 0 V44", "#1E1940", 7), fill(circle(90, 122, 34), GLOW, ' opacity="0.35"'),
                                   fill(circle(90, 118, 21), "#FFF3C8"), outlined(shade_, GOLD[0], 7),
                                   fill("M26 118 H154 L146 107 H34 Z", GOLD[1]), line("M70 62 L50 96", "#FFFFFF", 6, ' opacity="0.7"'),
                                   outlined(box(78, 36, 24, 16, 5), GOLD[1], 5)])
    write("arena/light", 440, 520, ['<linearGradient id="a" x1="0" y1="0" x2="0" y2="1">', '  <stop offset="0" stop-color="#FFFFFF" stop-opacity="0.55"/>',
                                    '  <stop offset="1" stop-color="#FFFFFF" stop-opacity="0"/>', "</linearGradient>",
                                    fill("M158 0 H282 L440 520 H0 Z", "url(#a)"), fill("M188 0 H252 L330 520 H110 Z", "url(#a)", ' opacity="0.6"')])


def table(name, cloth):
    """A work table: a thick board with a cloth in the maker's colour, and tools that hang below."""
    face, shade_, light_ = cloth
    legs = "M34 52 H70 L62 196 H38 Z M330 52 H366 L362 196 H338 Z"
    tools = [fill(shape, metal[0], f' stroke="{LINE}" stroke-width="12" stroke-linejoin="round" transform="translate({x} 128) rotate({turn}) scale(0.5)"')
             for shape, metal, x, turn in ((HAMMER, SILVER, 106, 12), (WRENCH, SILVER, 294, -10))]
    write(f"arena/table_{name}", 400, 200, [outlined(legs, "#935C33", 7), *tools, outlined(box(8, 22, 384, 36, 8), "#C08350", 7), line("M24 32 H376", "#E2AF7E", 4),
                                            outlined("M136 18 H264 V118 L232 104 L200 122 L168 104 L136 118 Z", face, 6),
                                            fill("M139 21 H261 V34 H139 Z", light_), fill(star(200, 68, 24, 0.5), "#FFFFFF", ' opacity="0.9"'),
                                            line("M139 52 H261", shade_, 3)])


def frames():
    """Plates to write on: dark glass for the fair, enamel for the two sides."""
    for name, back, face, edge in (("night", "#1E1940", "#332A63", "#6C5BB0"), ("blue", "#184560", "#2F7FAF", "#8FCBEA"),
                                   ("red", "#6B2014", "#B9442F", "#F5A08C"), ("violet", "#3B2660", "#7450A8", "#C7A3EE")):
        write(f"arena/plate_{name}", 88, 92, [fill(box(1, 5, 86, 86, 22), back), fill(box(1, 1, 86, 84, 22), edge), fill(box(4, 4, 80, 78, 19), face),
                                              fill("M23 6 H65 Q80 6 81 20 V24 Q44 18 7 24 V20 Q8 6 23 6 Z", "#FFFFFF", ' opacity="0.1"')], 32)


def stripes():
    """They repeat in both directions: over the height of a tile, each band moves on by one period."""
    for name, (face, shade_, light_) in (("blue", ("#2C78AA", "#256792", "#3C8DC2")), ("red", ("#B4432F", "#9B3625", "#CB5842"))):
        bands = [part for x in range(-120, 241, 120) for part in (
            fill(f"M{x + 120} 0 H{x + 180} L{x + 60} 200 H{x} Z", shade_), fill(f"M{x + 192} 0 H{x + 201} L{x + 81} 200 H{x + 72} Z", light_))]
        write(f"arena/stripe_{name}", 240, 200, [fill("M0 0 H240 V200 H0 Z", face), *bands])


def weaker():
    """Marks a figure that was lower than the opponent's."""
    arrow = "M34 12 H62 V46 H84 L48 86 L12 46 H34 Z"
    write("arena/weaker", 32, 32, [f'<g transform="scale({1 / 3:.4f})">', outlined(arrow, RED[0], 13), fill("M37 15 H44 V49 H20 L48 80 L12 46 H37 Z", RED[2]), "</g>"])


def versus():
    corners = [(84, -0.28), (96, -0.2), (96, 0.2), (84, 0.28)]
    gear = "M" + " L".join(path("{} {}", 100 + reach * cos(angle), 100 + reach * sin(angle))
                           for reach, angle in ((reach, 2 * pi * (i + turn) / 12) for i in range(12) for reach, turn in corners)) + " Z"
    letters = "M46 74 L68 126 L88 74 M152 82 Q146 73 132 74 Q113 76 114 88 Q116 98 133 100 Q154 103 153 114 Q150 127 131 127 Q116 127 110 117"
    write("arena/versus", 200, 208, [fill(gear, LINE, f' stroke="{LINE}" stroke-width="9" stroke-linejoin="round" transform="translate(0 7)"'), outlined(gear, GOLD[0], 9),
                                     fill(circle(100, 100, 72), GOLD[1]), fill(circle(100, 102, 69), VIOLET[1]), fill("M100 33 A69 69 0 0 0 100 171 Z", BLUE[0]),
                                     fill("M100 33 A69 69 0 0 1 100 171 Z", RED[0]), line(letters, LINE, 27), line(letters, "#FFFFFF", 15)])


def cup(metal, marks):
    body = "M92 62 H228 Q232 150 188 178 Q176 186 176 204 H144 Q144 186 132 178 Q88 150 92 62 Z"
    handles = "M94 82 H54 Q46 144 112 152 M226 82 H266 Q274 144 208 152"
    foot = "M132 202 H188 L200 232 H120 Z"
    plinth = box(94, 230, 132, 44, 8)
    return [line(handles, LINE, 28), line(handles, metal[0], 15), outlined(foot, metal[1], 8), outlined(plinth, "#935C33", 8), fill(box(112, 240, 96, 20, 5), metal[0]),
            outlined(body, metal[0], 8), fill("M196 66 H226 Q228 146 186 174 Q200 130 196 66 Z", metal[1]), outlined(box(82, 46, 156, 22, 10), metal[2], 7),
            line("M112 84 Q112 120 126 142", "#FFFFFF", 9, ' opacity="0.8"'), *marks]


def results():
    """The names are those that the result screen asks for: a victory, and a battle that was close."""
    laurel = []
    for side in (-1, 1):
        laurel.append(line(path("M{} 262 A128 128 0 0 {} {} 70", 160 + side * 40, int(side < 0), 160 + side * 112), "#4A8C31", 6))
        for angle in (pi * (0.36 - 0.105 * i) for i in range(7)):
            place = f"translate({160 + side * 126 * cos(angle):.1f} {142 + 126 * sin(angle):.1f}) rotate({side * (angle * 180 / pi + 28):.0f})"
            laurel.append(fill("M0 12 Q-17 -12 0 -38 Q17 -12 0 12 Z", "#6BB548", f' stroke="{LINE}" stroke-width="5" stroke-linejoin="round" transform="{place}"'))
    won = cup(GOLD, [outlined(star(160, 112, 34, 0.5), "#FFFFFF", 6)])
    write("TextureUI/Arena/ArenaResultPanel/jjc_js_icon_sl.png", 320, 290, [*laurel, *won])
    plaster = ['<g transform="translate(166 116) rotate(-28)">', outlined(box(-42, -14, 84, 28, 13), "#F9CFA4", 5), fill(box(-14, -12, 28, 24, 3), "#FFE3C6"),
               *(fill(circle(x, y, 2.6), "#C98A5E") for x in (-30, -22, 22, 30) for y in (-4, 5)), "</g>"]
    crack = line("M196 70 L184 92 L198 106 L190 124", LINE, 5)
    write("TextureUI/Arena/ArenaResultPanel/jjc_js_icon_sb.png", 320, 290, cup(SILVER, [crack, *plaster]))


if __name__ == "__main__":
    sky()
    fair("Arena_Bg", snow=False)
    fair("Arena_Bg_Next_Season", snow=True)
    lamp()
    table("blue", BLUE)
    table("red", RED)
    frames()
    stripes()
    versus()
    weaker()
    results()
