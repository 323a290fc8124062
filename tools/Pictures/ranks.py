"""
Draws the ranks of the arena: makers' badges from tin to glass, the stars that lie on them, and the first three places.

    python3 tools/Pictures/ranks.py

Badges and stars have the same size, so that one lies on the other. The names are those that the game's code asks for.
"""
from badges import body, fill, rim, scallops, stroke, write
from toy import LINE, PAINTS, box, circle, path, star

TIERS, PLACES = "TextureUI/Arena/ArenaTier/ArenaTier", "TextureUI/Numbers/Numbers"
COPPER, TIN = ("#DE8A58", "#A9592F", "#FBC49B"), ("#B9BDB8", "#868B88", "#E4E7E1")
GOLD, SILVER, VIOLET = PAINTS["brass"], PAINTS["silver"], ("#8E62C4", "#66419B", "#C7A3EE")
GLASS = ("#BDEBF5", "#6FBBD2", "#FFFFFF")

NUT = "M-26 -45 H26 L52 0 L26 45 H-26 L-52 0 Z M-21 0 A21 21 0 1 0 21 0 A21 21 0 1 0 -21 0 Z"
HAMMER = "M-42 -52 H-4 Q30 -54 46 -22 Q28 -34 12 -28 V-20 H10 V50 Q0 60 -10 50 V-20 H-42 Q-48 -36 -42 -52 Z"
WRENCH = ("M-11 50 V-2 Q-36 -12 -32 -42 L-14 -54 V-28 H14 V-54 L32 -42 Q36 -12 11 -2 V50 Q0 58 -11 50 Z")
DIVIDERS = ("M-7 -56 H7 V-44 Q18 -38 15 -24 L42 48 L36 52 L10 2 H-10 L-36 52 L-42 48 L-15 -24 Q-18 -38 -7 -44 Z "
            "M-5 -10 H5 L2 -18 H-2 Z")
HOUSE = "M0 -52 L48 -10 H36 V44 H12 V14 H-12 V44 H-36 V-10 H-48 Z"
CROWN = "M-46 -28 L-22 -6 L0 -46 L22 -6 L46 -28 L38 34 H-38 Z"


def raised(shape, metal, scale=1, y=108, turn=0):
    """A sign that stands out of the metal: its shade below, light on its upper edge."""
    place = ' transform="translate(120 {}) rotate({}) scale({})" fill-rule="evenodd"'.format
    return [fill(shape, metal[1], place(y + 5, turn, scale)), fill(shape, metal[2], place(y, turn, scale))]


def badge(shape, metal, field, sign, inner=None, behind=()):
    """The rim and the sign are of the badge's metal, the field between them is painted."""
    inner = inner or shape
    return [*behind, *body(shape, metal, 8), *rim(shape, metal, 9), fill(inner, field[1]),
            fill(inner, field[0], ' transform="translate(0 4)"'), *sign]


def gloss(shape):
    return [f'<clipPath id="field"><path d="{shape}"/></clipPath>', '<g clip-path="url(#field)">',
            fill("M-20 150 L150 -20 H196 L-20 196 Z M-20 212 L212 -20 H224 L-20 224 Z", "#FFFFFF", ' opacity="0.22"'), "</g>"]


def wings(metal):
    feather = "M62 78 Q30 58 8 22 Q-4 58 16 78 Q6 78 -2 72 Q-2 104 26 114 Q18 120 8 118 Q20 148 66 146 Z"
    edge = f' stroke="{LINE}" stroke-width="6" stroke-linejoin="round"'
    vein = "M16 48 Q30 74 54 88 M14 94 Q30 106 54 110"
    mirror = ' transform="matrix(-1 0 0 1 240 0)"'
    return [part for turn in ("", mirror) for part in (fill(feather, metal[0], edge + turn), stroke(vein, metal[2], 5, turn))]


def tin():
    disk = circle(120, 108, 80)
    return badge(disk, TIN, ("#CDD0CA", "#969B98"), raised(NUT, TIN, 0.8), circle(120, 108, 62))


def copper():
    gear = scallops(12, 84, 23, y=108)
    return badge(gear, COPPER, ("#B9663B", "#8C4524"), raised(HAMMER, COPPER, 0.8, turn=35), circle(120, 108, 62))


def silver():
    outer = "M120 18 L198 63 V153 L120 198 L42 153 V63 Z"
    inner = "M120 42 L177 75 V141 L120 174 L63 141 V75 Z"
    return badge(outer, SILVER, ("#5B93B4", "#3C6C8A"), raised(WRENCH, SILVER, 0.84), inner)


def gold():
    outer = "M120 16 C144 28 172 32 200 30 V112 C200 158 160 186 120 202 C80 186 40 158 40 112 V30 C68 32 96 28 120 16 Z"
    inner = "M120 40 C140 49 160 53 179 53 V112 C179 144 150 165 120 179 C90 165 61 144 61 112 V53 C80 53 100 49 120 40 Z"
    return badge(outer, GOLD, ("#C4472F", "#93301D"), raised(DIVIDERS, GOLD, 0.88, 106), inner) + gloss(inner)


def enamel():
    return (badge(star(120, 108, 100, 0.8, 8), GOLD, VIOLET, raised(HOUSE, GOLD, 0.78, 110), star(120, 108, 78, 0.84, 8),
                  wings(GOLD)) + gloss(star(120, 108, 78, 0.84, 8)))


def glass():
    outer = "M74 22 H166 L208 78 L120 204 L32 78 Z"
    facets = [("M74 22 L92 78 H32 Z", "#DDF7FC"), ("M74 22 H166 L148 78 H92 Z", "#F4FDFF"), ("M166 22 L208 78 H148 Z", "#A6DFEF"),
              ("M32 78 H92 L120 204 Z", "#9AD6E8"), ("M92 78 H148 L120 204 Z", "#C6EEF8"), ("M148 78 H208 L120 204 Z", "#78BFD8")]
    sparkle = star(176, 40, 24, 0.22, 4), star(60, 134, 15, 0.22, 4)
    crown = f' stroke="{LINE}" stroke-width="9" stroke-linejoin="round" transform="translate(120 96) scale(0.74)"'
    return [*wings(VIOLET), *body(outer, GLASS, 8), *rim(outer, GLASS, 8), *(fill(shape, color) for shape, color in facets),
            fill(CROWN, GOLD[0], crown), fill("M-38 34 L-41 14 H41 L38 34 Z", GOLD[1], ' transform="translate(120 96) scale(0.74)"'),
            *(fill(shape, "#FFFFFF") for shape in sparkle)]


def stars(count):
    edge = f' stroke="{LINE}" stroke-width="7" stroke-linejoin="round"'
    steps = [i - (count - 1) / 2 for i in range(count)]
    spots = [(120 + 39 * step, 205 - 3.2 * step * step) for step in steps]
    return [fill(star(x, y, 23, 0.52), color, extra) for color, extra in (("#FFE069", edge), ("#FFE069", "")) for x, y in spots] + [
        fill(star(x - 1, y - 3, 11, 0.52), "#FFF6CF") for x, y in spots]


DIGITS = ["M-14 -22 L4 -34 V34", "M-20 -18 Q-18 -35 0 -35 Q20 -35 20 -17 Q20 -4 -20 33 H22", 
          "M-19 -27 Q-10 -36 2 -35 Q19 -34 18 -18 Q17 -4 -3 -3 Q21 -3 21 15 Q20 35 0 35 Q-14 35 -21 25"]


def place(digit, metal):
    """A medal on a ribbon's bow, with the number of the place."""
    edge = f' stroke="{LINE}" stroke-width="7" stroke-linejoin="round"'
    tails = "M72 130 L44 226 L76 212 L98 232 L116 150 Z M168 130 L196 226 L164 212 L142 232 L124 150 Z"
    disk, put = scallops(14, 82, 19, y=100), ' transform="translate(120 {}) scale(1.28)"'.format
    return [fill(tails, VIOLET[0], edge), *body(disk, metal, 4), fill(circle(120, 100, 66), metal[1]), fill(circle(120, 103, 63), metal[0]),
            stroke(digit, LINE, 21, put(101)), stroke(digit, "#FFFFFF", 11, put(100))]


if __name__ == "__main__":
    names = {"YouKe": tin, "ZiYouXingZhe": copper, "XingZheWuJiang": silver, "LiShiJianZhengZhe": gold,
             "ShiKongChongGouDaShi": enamel, "YongHengWenMingZhiGuang": glass}
    for name, draw in names.items():
        write(f"{TIERS}/Tier_{name}.png", draw(), 200)
    for count in range(1, 6):
        write(f"{TIERS}/Tier_Star_{count}.png", stars(count), 200)
    for i, metal in enumerate([GOLD, SILVER, COPPER]):
        write(f"{PLACES}/img_shuzi_0{i + 1}.png", place(DIGITS[i], metal), 160)
    write("arena/medal", place(star(0, 2, 25, 0.5), TIN), 160)
