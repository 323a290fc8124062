"""
Draws the achievements: an enamel plate for each city, on which the build stands its landmark, and the medals in their metals.

    python3 tools/Pictures/badges.py

A medal's emblem is one of the icons. A new city is one line in PINS.
"""
import re
from math import cos, pi, sin
from toy import LINE, PAINTS, PICTURES, box, circle, path, star

METALS = {"tong": ("#D98B55", "#A85D32", "#F5BC8E"), "yin": PAINTS["silver"], "jin": PAINTS["brass"], "gray": PAINTS["gray"]}
GOLD, GOLD_SHADE, GOLD_LIGHT = PAINTS["brass"]


def faded(paint):
    """The colours of a medal that is still to be won: half its own, half grey."""
    pairs = zip(PAINTS[paint], PAINTS["gray"])
    return ["#" + "".join(f"{(int(own[i:i + 2], 16) + int(gray[i:i + 2], 16)) // 2:02X}" for i in (1, 3, 5)) for own, gray in pairs]


def scallops(count, radius, bulge, turn=0, y=120):
    corners = [(120 + radius * sin(a), y - radius * cos(a)) for a in (2 * pi * (i + turn) / count for i in range(count + 1))]
    return path("M{} {}", *corners[0]) + "".join(path(" A{} {} 0 0 1 {} {}", bulge, bulge, *corner) for corner in corners[1:]) + " Z"


def fill(shape, color, extra=""):
    return f'<path d="{shape}" fill="{color}"{extra}/>'


def stroke(shape, color, width, extra=""):
    return (f'<path d="{shape}" fill="none" stroke="{color}" stroke-width="{width}" stroke-linejoin="round" '
            f'stroke-linecap="round"{extra}/>')


def cell(shape, color):
    """A field of enamel between gold wires."""
    return f'<path d="{shape}" fill="{color}" stroke="{GOLD}" stroke-width="3" stroke-linejoin="round"/>'


def body(shape, metal, rim):
    """The metal under the enamel, with its thickness and its shadow."""
    lowered = ' transform="translate(0 {})"'.format
    return [stroke(shape, LINE, rim + 7, lowered(11) + ' opacity="0.25"'), stroke(shape, LINE, rim + 7, lowered(5)),
            stroke(shape, LINE, rim + 7), stroke(shape, metal[1], rim, lowered(5)), fill(shape, metal[0])]


def rim(shape, metal, width):
    return [stroke(shape, metal[1], width, ' transform="translate(0 2)"'), stroke(shape, metal[0], width),
            stroke(shape, metal[2], 2.5, ' transform="translate(-0.8 -2)"')]


def enamel(shape, parts):
    gloss = fill("M0 130 L130 0 H172 L0 172 Z M0 184 L184 0 H194 L0 194 Z", "#FFFFFF", ' opacity="0.16"')
    return [f'<clipPath id="field"><path d="{shape}"/></clipPath>', '<g clip-path="url(#field)">', *parts, gloss, "</g>"]


def write(name, parts, size=240, twin=False):
    file = PICTURES / f"{name}.svg"
    file.parent.mkdir(parents=True, exist_ok=True)
    head = f'<svg xmlns="http://www.w3.org/2000/svg" width="{size}" height="{size}" viewBox="0 0 240 240"'
    head += (' data-gray="true">' if twin else ">")
    file.write_text("\n  ".join([head, *parts]) + "\n</svg>\n")


def cloud(x, y):
    return cell(path("M{} {} a9 9 0 0 1 4 -17 a13 13 0 0 1 24 -3 a10 10 0 0 1 6 20 Z", x, y), "#FFFFFF")


def waves(y, color):
    return cell(f"M0 {y}" + " q10 8 20 0" * 12 + " V240 H0 Z", color)


def sunburst(x, y, color):
    return fill(star(x, y, 330, 0.06, 14), color)


ROUND = circle(120, 116, 100)
SHIELD = "M120 16 C150 30 186 32 214 30 V124 C214 176 166 206 120 220 C74 206 26 176 26 124 V30 C54 32 90 30 120 16 Z"

# City: landmark, outline, sky, scenery.
PINS = {
    "Brenvale3D": ("Windmill", scallops(14, 96, 28, y=116), "#8ED3F0", [
        sunburst(120, 150, "#B4E4F7"), cell(circle(176, 72, 19), "#FFDD66"), cloud(36, 98),
        cell("M0 150 Q60 112 130 156 T240 136 V240 H0 Z", "#8CCB5E"), cell("M0 184 Q120 150 240 184 V240 H0 Z", "#E4573D"),
        cell("M0 208 Q120 176 240 208 V240 H0 Z", "#FFDD66")]),
    "Kyoto": ("KyotoPagoda", scallops(5, 80, 54, 0.5, 121), "#FFC9D6", [
        cell(circle(120, 100, 58), "#E4573D"), cloud(28, 112), cloud(172, 92),
        cell("M0 170 L56 126 L104 166 L186 118 L240 164 V240 H0 Z", "#B58AD0"), waves(178, "#F290A8")]),
    "Jeju": ("JejuStoneGuardians", ROUND, "#FFD98E", [
        sunburst(120, 130, "#FFE9B8"), cell(circle(172, 68, 22), "#F2953D"), cell("M168 46 q8 -16 24 -10 q-6 16 -24 10 Z", "#6BB548"),
        cell("M0 150 L62 74 Q78 84 94 74 L170 150 Z", "#6BB548"), waves(138, "#45B5A4"), waves(172, "#2C8A9C")]),
    "London": ("LondonClockTower", SHIELD, "#35508F", [
        stroke("M20 24 L220 190 M220 24 L20 190", "#FFF8EA", 26), stroke("M20 24 L220 190 M220 24 L20 190", "#D8453A", 9),
        cell("M0 88 H240 V128 H0 Z", "#FFF8EA"), fill("M0 98 H240 V118 H0 Z", "#D8453A"), waves(166, "#4BA6CB")]),
    "Swiss": ("SwissChapelBridge", "M120 14 L212 64 V168 L120 218 L28 168 V64 Z", "#D8453A", [
        cell("M111 34 h18 v13 h13 v18 h-13 v13 h-18 v-13 h-13 v-18 h13 Z", "#FFFFFF"),
        cell("M0 150 L62 72 L112 128 L176 66 L240 150 Z", "#7F9CC4"), cell("M62 72 L84 97 L70 104 L60 94 L44 96 Z", "#FFFFFF"),
        cell("M176 66 L198 95 L182 92 L170 104 L152 90 Z", "#FFFFFF"), waves(146, "#4BA6CB")]),
    "Paris": ("ParisNotreDame", "M34 212 V104 C34 56 80 24 120 14 C160 24 206 56 206 104 V212 Z", "#4F5E9C", [
        cell(scallops(12, 58, 17, y=104), "#9C76C9"), cell(star(120, 104, 54, 0.55, 12), "#F290A8"), cell(circle(120, 104, 24), "#FFDD66"),
        fill(star(54, 140, 8), GOLD_LIGHT), fill(star(188, 136, 7), GOLD_LIGHT), waves(176, "#4BA6CB")]),
}

COUNTERS = {
    "builder": ("hammer", "blue"), "traveller": ("plane", "teal"), "tips": ("bulb", "purple"), "friends": ("friends", "green"),
    "fashion": ("wand", "pink"), "rarekits": ("crown", "night"), "patron": ("heart", "purple"), "kits": ("puzzle", "red"),
    "frames": ("photo", "teal"),
}

# Group: icon, enamel, and its badges with their metals from the lowest up.
ARENA = {
    10: ("trophy", "red", {1001000: "tong", 1001001: "yin", 1001002: "jin", 1001003: "jin"}),
    20: ("sword_shield", "night", {2002000: "tong", 2002001: "yin", 2002002: "jin", 2002003: "jin"}),
    30: ("compass", "teal", {3003000: "jin"}), 40: ("book", "purple", {4003000: "jin"}), 50: ("flag", "green", {5003000: "jin"}),
}
TOWER = {60: ("tower", "blue", {601010: "tong", 601020: "yin", 601030: "jin"})}


def pin(city, landmark, shape, sky, scenery):
    name = f"bundles/Achievement{city}/Achievement{city}"
    write(name, body(shape, PAINTS["brass"], 12) + enamel(shape, [fill(shape, sky), *scenery]) + rim(shape, PAINTS["brass"], 11))
    (PICTURES / f"{name}.shot").write_text(
        f'<shot size="176" yaw="-24" pitch="12" shadow="false" gray="true" footX="120" footY="196"><model name="{landmark}"/></shot>\n')


def emblem(icon, y, is_gray):
    inside = re.sub(r"</?svg[^>]*>", "", (PICTURES / f"icons/{icon}.svg").read_text()).strip()
    pale = '<filter id="pale"><feColorMatrix type="saturate" values="0.5"/></filter>' if is_gray else ""
    return [pale + f'<g transform="translate(70 {y - 52}) scale(1.04)"' + (' filter="url(#pale)" opacity="0.8">' if is_gray else ">"),
            inside, "</g>"]


def stars(count, metal):
    edge = f' stroke="{LINE}" stroke-width="4" stroke-linejoin="round"'
    return [fill(star(120 + 34 * (i - (count - 1) / 2), 208 - 4 * abs(i - (count - 1) / 2) ** 2, 18), metal[2], edge) for i in range(count)]


def wings(metal):
    feathers = "M60 70 Q30 66 8 44 Q4 78 26 92 Q16 94 8 90 Q12 118 36 124 Q28 130 18 130 Q30 154 62 150 Z"
    edge = f' stroke="{LINE}" stroke-width="5" stroke-linejoin="round"'
    return [fill(feathers, metal[2], edge), fill(feathers, metal[2], edge + ' transform="matrix(-1 0 0 1 240 0)"')]


def medal(name, icon, paint, metal_name, rank, is_badge=False, twin=False):
    """Each rank adds a star, and the outline grows richer with it."""
    metal, is_gray = METALS[metal_name], metal_name == "gray"
    color = faded(paint) if is_gray else PAINTS[paint]
    if is_badge:
        y, shape = 112, "M120 28 C142 40 168 42 190 40 V120 C190 162 154 188 120 202 C86 188 50 162 50 120 V40 C72 42 98 40 120 28 Z"
        field, behind = shape, wings(metal) if metal_name == "jin" else []
    else:
        y, field = 132, circle(120, 132, 62)
        shape = [circle(120, 132, 78), scallops(16, 77, 20, y=132), star(120, 132, 90, 0.84, 16)][max(rank - 1, 0)]
        edge = f' stroke="{LINE}" stroke-width="5" stroke-linejoin="round"'
        behind = [fill("M60 8 H180 L152 76 H88 Z", color[0], edge), fill("M104 10.5 H136 L130 76 H110 Z", "#FFF3DC"),
                  fill(box(52, 4, 136, 16, 6), metal[0], edge)]
    inlay = enamel(field, [fill(field, color[1]), fill(star(120, y, 170, 0.1, 12), color[0])])
    write(f"achievements/{name}", behind + body(shape, metal, 12 if is_badge else 3) + inlay + rim(field, metal, 11 if is_badge else 6)
          + emblem(icon, y, is_gray) + stars(rank, metal), 200, twin)


if __name__ == "__main__":
    for city, design in PINS.items():
        pin(city, *design)
    write("achievements/pin_blank", body(ROUND, METALS["gray"], 12) + rim(ROUND, METALS["gray"], 11), 120)
    for counter, (icon, paint) in COUNTERS.items():
        for rank, metal in enumerate(["gray", "tong", "yin", "jin"]):
            medal(f"Achievement{counter}_{metal}", icon, paint, metal, rank)
    for family, groups in ("Arena", ARENA), ("Tower", TOWER):
        for group, (icon, paint, badges) in groups.items():
            medal(f"Achievement_{family}_GroupId{group}_gray", icon, paint, "gray", 0, True)
            for rank, (badge, metal) in enumerate(badges.items(), 1):
                medal(f"Achievement_{family}_Id{badge}", icon, paint, metal, rank, True, twin=family == "Arena")
