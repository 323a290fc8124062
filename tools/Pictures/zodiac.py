"""
Draws the night sky of the star road and the twelve figures that come to light in it.

    python3 tools/Pictures/zodiac.py

Where a figure's stars are is written in the table ConstellationConfig/CharUp, in percent of its picture.
"""
from toy import LINE, PAINTS, PICTURES, Mark, Rod, Solid, Stroke, circle, light, shade, shine, star

INK = LINE
MOONLIGHT = "#DCE6FF"


def eyes(*places, size=2.4):
    return [Mark(circle(x, y, size, size * 1.3), INK) for x, y in places]


def legs(top, foot, *lefts, paint="dark", width=8):
    return [Rod(f"M{x} {top} V{foot}", paint, width) for x in lefts]


def ram():
    wool = [(46, 44, 14), (60, 40, 14), (72, 48, 13), (72, 60, 12), (58, 63, 13), (44, 60, 13), (58, 52, 16)]
    return [*legs(66, 84, 44, 54, 66, 76), Rod("M84 52 L88 48", "cream", 8), *(Solid(circle(*puff), "cream") for puff in wool),
            Stroke("M56 44 C62 40 68 44 66 50 M46 62 C50 68 58 68 60 62 M70 62 C74 62 78 58 76 54", shade("cream"), 3.5),
            Solid(circle(26, 48, 13, 15), "skin"), Solid(circle(30, 33, 12, 8), "cream"),
            Rod("M28 38 C42 26 54 44 42 52 C34 56 30 46 38 44", "brass", 7), Stroke("M31 36 C40 30 48 38 45 46", light("brass"), 2.5),
            *eyes((20, 46), (29, 46)), Stroke("M20 56 C23 59 27 59 29 56", INK, 2.4)]


def bull():
    return [Rod("M82 44 C88 50 84 60 86 66", "red", 5), Solid(circle(86, 68, 4, 5), "dark"), *legs(62, 84, 42, 52, 70, 80, paint=shade("red")),
            Solid("M34 40 C44 28 56 34 68 34 C84 34 88 44 86 56 C84 70 76 70 64 68 C52 70 36 74 32 60 Z", "red"),
            Mark("M36 62 C48 66 70 62 85 56 C84 70 76 70 64 68 C52 70 40 72 36 62 Z", shade("red")), shine("M56 40 C64 39 72 40 77 43"),
            Rod("M17 35 C6 32 8 20 12 16 M43 35 C54 32 52 20 48 16", "cream", 6), Solid(circle(30, 46, 16, 17), "red"),
            Solid(circle(30, 57, 12, 8), "skin"), *eyes((24, 43), (36, 43)), *eyes((26, 56), (34, 56), size=1.6),
            Stroke("M25 61 C27 68 33 68 35 61", "brass", 2.8)]


def twins():
    parts = [Rod("M36 56 L48 62 L60 56", "skin", 6), Rod("M20 56 L10 46", "skin", 6), Rod("M76 56 L86 46", "skin", 6)]
    for x, coat, hair in ((28, "blue", "brass"), (68, "red", "brass")):
        parts += [Rod(f"M{x - 5} 74 V86 M{x + 5} 74 V86", "dark", 7), Solid(f"M{x - 7} 48 H{x + 7} L{x + 14} 76 H{x - 14} Z", coat),
                  Mark(f"M{x - 12.6} 70 H{x + 12.6} L{x + 14} 76 H{x - 14} Z", shade(coat)), Solid(circle(x, 28, 17), hair),
                  Solid(circle(x, 32, 13.5, 12.5), "skin"), Mark(f"M{x - 14} 29 C{x - 8} 18 {x + 8} 18 {x + 14} 29 C{x + 6} 25 {x - 2} 27 {x - 14} 29 Z", hair),
                  *eyes((x - 5, 33), (x + 5, 33), size=1.9), Stroke(f"M{x - 3} 39 C{x - 1} 41 {x + 1} 41 {x + 3} 39", INK, 2)]
    return parts


def crab():
    sides = [Rod("M22 62 L10 68 M24 70 L14 80 M32 74 L26 86", "orange", 6), Rod("M74 62 L86 68 M72 70 L82 80 M64 74 L70 86", "orange", 6),
             Rod("M26 52 C14 50 12 42 16 34", "orange", 7), Rod("M70 52 C82 50 84 42 80 34", "orange", 7)]
    claws = [Solid("M18 38 C4 34 4 16 16 10 C14 18 18 20 20 24 C22 18 26 16 28 12 C36 24 30 38 18 38 Z", "red"),
             Solid("M78 38 C92 34 92 16 80 10 C82 18 78 20 76 24 C74 18 70 16 68 12 C60 24 66 38 78 38 Z", "red")]
    return [*sides, *claws, Rod("M40 48 V36 M56 48 V36", "red", 5), Solid("M18 60 C18 40 78 40 78 60 C78 84 18 84 18 60 Z", "red"),
            Mark("M19 64 C26 74 70 74 77 64 C74 84 22 84 19 64 Z", shade("red")), shine("M30 52 C36 48 42 47 48 47"),
            Solid(circle(40, 34, 6), "cream"), Solid(circle(56, 34, 6), "cream"), *eyes((41, 35), (55, 35)), Stroke("M42 62 C45 66 51 66 54 62", INK, 2.6)]


def lion():
    mane = [(34, 16, 9), (48, 22, 9), (54, 36, 9), (50, 50, 9), (36, 56, 9), (20, 52, 9), (13, 38, 9), (19, 22, 9)]
    return [Rod("M80 74 C92 70 92 54 84 48", "brass", 6), Solid(circle(84, 44, 7), "orange"),
            Solid("M38 52 C60 38 84 52 82 82 C82 86 78 88 74 88 H34 C28 88 28 80 34 80 L36 62 Z", "brass"),
            Mark("M58 88 C54 72 66 62 76 70 C82 76 82 88 74 88 Z", shade("brass")), Rod("M40 64 V84", "brass", 10), Stroke("M34 86 H46", shade("brass"), 4),
            *(Solid(circle(*tuft), "orange") for tuft in mane), Mark(circle(34, 37, 19), shade("orange")), Solid(circle(34, 37, 16), "brass"),
            *eyes((28, 34), (40, 34)), Mark("M30 40 H38 L34 45 Z", INK), Stroke("M28 47 C31 50 33 48 34 45 C35 48 37 50 40 47", INK, 2.2)]


def maiden():
    grains = [Solid(circle(x, y, 4, 6), "brass") for x, y in ((78, 12), (72, 20), (84, 20), (72, 31), (84, 31))]
    return [Rod("M78 16 V74", "green", 4), *grains, Rod("M34 50 C18 52 14 60 10 66", "skin", 6), Rod("M50 50 C62 56 68 54 78 50", "skin", 6),
            Solid("M24 24 C18 50 22 60 18 72 C34 76 52 76 66 70 C60 58 66 42 60 24 Z", "wood"),
            Solid("M35 46 H49 L66 84 C54 92 30 92 18 84 Z", "pink"), Mark("M20 80 L64 80 L66 84 C54 92 30 92 18 84 Z", shade("pink")),
            Stroke("M34 56 H50", "cream", 4), Solid(circle(42, 26, 17), "wood"), Solid(circle(42, 31, 13.5, 13), "skin"),
            Mark("M28 29 C32 16 52 16 56 29 C48 27 46 22 44 20 C40 26 34 28 28 29 Z", "wood"), *eyes((37, 32), (47, 32), size=1.9),
            Stroke("M39 38 C41 40 43 40 45 38", INK, 2), *(Mark(circle(x, y, 3.4), "cream") for x, y in ((32, 14), (42, 10), (52, 14)))]


def scales():
    pans = []
    for x, y in ((20, 52), (76, 60)):
        pans += [Stroke(f"M{x} {y - 30} L{x - 13} {y} M{x} {y - 30} L{x + 13} {y}", "cream", 3),
                 Solid(f"M{x - 17} {y} H{x + 17} C{x + 15} {y + 16} {x - 15} {y + 16} {x - 17} {y} Z", "brass"),
                 Mark(f"M{x - 14} {y + 5} H{x + 14} C{x + 10} {y + 14} {x - 10} {y + 14} {x - 14} {y + 5} Z", shade("brass"))]
    return [Solid(star(20, 43, 9), "pink"), Solid(circle(76, 52, 7), "blue"), Rod("M48 20 V78", "brass", 7), Rod("M20 21 L76 29", "brass", 6), *pans,
            Solid("M26 88 C26 76 70 76 70 88 Z", "wood"), Mark("M27 84 H69 L70 88 H26 Z", shade("wood")), Solid(circle(48, 18, 8), "red"),
            shine("M45 15 L47 14", 3)]


def scorpion():
    tail = [(68, 70, 10), (80, 60, 9), (84, 46, 8), (80, 33, 7.5), (70, 24, 7)]
    return [Rod("M36 66 L28 80 M46 70 L42 86 M56 70 L58 86 M28 60 L16 70", shade("purple"), 5), Rod("M24 50 C10 50 10 40 14 34 M38 46 C36 38 36 34 40 28", "purple", 6),
            Solid("M14 38 C4 32 8 18 16 16 L17 26 L26 22 C28 32 22 38 14 38 Z", "purple"), Solid("M40 34 C30 28 32 14 40 10 L42 21 L52 18 C54 28 48 34 40 34 Z", "purple"),
            *(Solid(circle(*joint), "purple") for joint in tail), Solid("M72 18 C62 12 52 20 52 32 C58 28 66 30 72 30 Z", "brass"),
            Solid("M20 58 C22 42 50 42 68 60 C76 72 62 78 48 76 C32 76 18 70 20 58 Z", "purple"),
            Stroke("M46 50 C42 58 42 68 46 74 M58 56 C54 62 56 70 60 74", shade("purple"), 3.5), *(Stroke(f"M{x - 4} {y - 2} L{x + 4} {y + 3}", light("purple"), 2.5) for x, y, _ in tail[1:4]),
            *eyes((27, 55), (36, 54)), Stroke("M28 63 C31 66 34 66 37 63", INK, 2.3)]


def archer():
    return [Stroke("M20 14 L82 76", "cream", 2.6), Rod("M20 14 C58 2 94 38 82 76", "wood", 8), Stroke("M28 13 C58 8 88 38 82 68", light("wood"), 2.6),
            Rod("M64 19 L77 32", "red", 9), Rod("M18 78 L74 22", "silver", 5), Solid("M88 8 L84 34 L62 12 Z", "brass"), Mark("M88 8 L84 34 L75 22 Z", shade("brass")),
            Solid("M26 62 L12 64 L6 78 L18 78 L18 90 L32 84 L34 70 Z", "pink"), Stroke("M12 84 L30 66", "cream", 3)]


def goat():
    return [Solid("M50 52 C70 44 88 56 84 74 C80 90 62 90 58 80 C64 82 72 78 70 72 C66 64 54 76 42 72 Z", "teal"),
            Solid("M62 78 C54 72 48 78 42 86 C52 88 56 90 66 86 Z", "teal"), Stroke("M66 56 C72 58 76 62 77 68 M58 60 C62 62 66 62 70 64", light("teal"), 3),
            Rod("M34 66 L24 78 L30 86 M42 68 L40 82", "cream", 7), Solid("M28 42 C44 36 62 44 60 62 C56 76 38 76 32 66 Z", "cream"),
            Mark("M34 64 C42 70 54 66 59 58 C59 76 38 78 34 64 Z", shade("cream")),
            Rod("M32 26 C34 14 46 10 54 18 M25 24 C24 14 32 8 40 9", "brass", 6), Rod("M38 32 L48 30", "cream", 6),
            Solid("M18 26 C26 16 42 22 40 36 C38 50 28 52 18 50 C8 48 8 38 18 26 Z", "cream"), Rod("M18 52 L16 60", "silver", 5),
            *eyes((23, 33), (32, 34)), Stroke("M14 44 C17 46 20 46 22 44", INK, 2.2)]


def jug():
    return [Solid("M38 40 C26 44 22 52 20 62 C12 70 10 82 18 88 H74 C84 84 80 74 70 76 C64 68 54 74 50 80 C38 78 34 66 40 56 Z", "blue"),
            Stroke("M32 52 C26 60 26 68 30 76 M20 80 C26 84 32 82 36 80 M54 84 C60 80 66 82 70 82", light("blue"), 3.4),
            Rod("M62 12 C78 4 90 16 80 28", "purple", 6),
            Solid("M28 34 L44 18 C58 10 78 22 82 38 C86 56 70 66 56 60 C48 56 46 52 40 46 Z", "purple"),
            Mark("M56 60 C70 66 86 56 82 38 C76 50 66 56 48 52 C50 56 52 58 56 60 Z", shade("purple")), Rod("M24 30 L42 50", "brass", 7),
            Stroke("M54 20 L72 52", "brass", 5), Solid(star(61, 36, 8), "cream"), shine("M50 22 C54 20 58 20 61 21")]


def fish():
    def one(paint, turn):
        group = f"rotate({turn} 48 48)"
        return [Solid("M72 26 C80 14 88 12 92 16 C88 22 88 30 92 38 C84 40 76 36 72 30 Z", paint, group), Solid("M36 12 C48 2 58 6 60 16 Z", paint, group),
                Solid("M10 28 C20 8 58 6 76 28 C58 46 20 46 10 28 Z", paint, group), Mark("M14 33 C28 42 56 40 74 29 C58 46 22 46 14 33 Z", shade(paint), group),
                Stroke("M34 16 C40 24 40 32 34 39", light(paint), 3.4, group), Stroke("M48 20 C52 26 52 30 48 35 M60 22 C62 26 62 30 60 33", light(paint), 3, group),
                Mark(circle(23, 25, 3.2, 3.6), INK, group)]
    return [*one("orange", 0), *one("teal", 180)]


FIGURES = {
    "Aries": ram, "Taurus": bull, "Gemini": twins, "Cancer": crab, "Leo": lion, "Virgo": maiden, "Libra": scales, "Scorpio": scorpion,
    "Sagittarius": archer, "Capricorn": goat, "Aquarius": jug, "Pisces": fish,
}


def picture(name, width, height, parts, view=None, extra=""):
    file = PICTURES / f"{name}.svg"
    file.parent.mkdir(parents=True, exist_ok=True)
    file.write_text(f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="0 0 {view or f"{width} {height}"}"{extra}>\n  '
                    + "\n  ".join(parts) + "\n</svg>\n")


def figure(name, parts):
    """Cut out of paper with a moonlit edge; its grey twin shows before the first star is lit."""
    edges = "\n    ".join(part.edge() for part in parts if hasattr(part, "edge"))
    picture(f"TextureUI/Character/StarRoad/Icon_{name}.png", 400, 400,
            [f'<g fill="{MOONLIGHT}" stroke="{MOONLIGHT}" stroke-width="4" stroke-linejoin="round" stroke-linecap="round">\n    {edges}\n  </g>',
             *(part.face() for part in parts)], "96 96", ' data-gray="true"')


def sky():
    """A hill above the town, from which the telescope points at the figure on the right."""
    parts = ['<clipPath id="frame"><path d="M16 0 H632 a16 16 0 0 1 16 16 V452 a16 16 0 0 1 -16 16 H16 a16 16 0 0 1 -16 -16 V16 a16 16 0 0 1 16 -16 Z"/></clipPath>',
             '<g clip-path="url(#frame)">', '<path d="M0 0 H648 V468 H0 Z" fill="#1F2757"/>']
    for radius, color in ((330, "#243068"), (262, "#2A3A7A")):
        parts.append(f'<path d="{circle(432, 214, radius)}" fill="{color}"/>')
    dust = " ".join(f"M{(37 + i * 197) % 640} {(18 + i * 131 + i * i * 7) % 380} h0.1" for i in range(46))
    parts.append(f'<path d="{dust}" stroke="#8E9EDC" stroke-width="3.5" stroke-linecap="round"/>')
    parts += [f'<path d="{star(x, y, size, 0.3, 4)}" fill="#DCE6FF"/>' for x, y, size in ((150, 128, 9), (214, 44, 7), (30, 170, 7), (618, 30, 8), (226, 196, 6))]
    parts += [f'<path d="{circle(78, 74, 46)}" fill="#FFE69E" opacity="0.12"/>', '<path d="M84 38 A37 37 0 1 0 114 90 A31 31 0 0 1 84 38 Z" fill="#FFE69E"/>']
    parts.append('<path d="M0 398 C120 352 210 372 330 410 C440 384 540 372 648 404 V468 H0 Z" fill="#1A2150"/>')
    for x, width, height in ((452, 26, 30), (480, 20, 42), (502, 30, 24), (540, 24, 36), (566, 32, 26), (604, 22, 40)):
        base = 432
        parts += [f'<path d="M{x} {base} V{base - height} L{x + width / 2:g} {base - height - 14} L{x + width} {base - height} V{base} Z" fill="#141A42"/>',
                  f'<path d="M{x + width / 2 - 3:g} {base - height + 6} h7 v9 h-7 Z" fill="#F8C85A"/>']
    parts += ['<path d="M0 380 C90 340 200 352 290 404 C400 440 540 412 648 430 V468 H0 Z" fill="#2C5A5E"/>',
              '<path d="M0 380 C90 340 200 352 290 404 C400 440 540 412 648 430 V438 C540 422 400 450 286 414 C200 364 90 352 0 392 Z" fill="#3F7A74"/>']
    parts += telescope(186, 318)
    parts.append("</g>")
    picture("cards/night", 648, 468, parts)


def telescope(x, y):
    """Its tube turns around x, y."""
    def outlined(shape, color):
        return f'<path d="{shape}" fill="{color}" stroke="{LINE}" stroke-width="5" stroke-linejoin="round"/>'

    feet = f"M{x} {y + 6} L{x - 30} {y + 78} M{x} {y + 6} L{x + 34} {y + 80} M{x} {y + 6} L{x + 4} {y + 86}"
    tube = [outlined("M-62 -9 H-34 V9 H-62 Z", PAINTS["wood"][0]), outlined("M-36 -14 H14 V14 H-36 Z", PAINTS["red"][0]), outlined("M12 -18 H66 V18 H12 Z", PAINTS["brass"][0]),
            outlined("M62 -23 H78 V23 H62 Z", PAINTS["brass"][1]), '<path d="M-32 -8 H10 M17 -11 H58" stroke="#FFFFFF" stroke-width="4" stroke-linecap="round" opacity="0.6"/>']
    return [f'<path d="{feet}" stroke="{LINE}" stroke-width="13" stroke-linecap="round"/>', f'<path d="{feet}" stroke="{PAINTS["wood"][0]}" stroke-width="7" stroke-linecap="round"/>',
            f'<g transform="translate({x} {y}) rotate(-34)">', *tube, "</g>", outlined(circle(x, y + 4, 9), PAINTS["brass"][0])]


if __name__ == "__main__":
    sky()
    for figure_name, draw in FIGURES.items():
        figure(figure_name, draw())
