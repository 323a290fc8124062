#!/usr/bin/python3
"""Cuts the fonts of content/fonts down to the characters that the game can meet.

Run it after changing the lists below; the results are kept in the repository. It needs
    apt-get install python3-fonttools fonts-noto-core fonts-noto-cjk-extra fonts-noto-color-emoji
    npm install @expo-google-fonts/fredoka @expo-google-fonts/nunito
and is called with the folder of those npm packages: cut.py node_modules
"""

import pathlib
import sys

from fontTools import subset
from fontTools.ttLib import TTFont

DEBIAN = pathlib.Path("/usr/share/fonts")
TARGET = pathlib.Path(__file__).resolve().parents[2] / "content/fonts"

# The old character sets of each country hold what people really write, names included.
CHINESE, TRADITIONAL, JAPANESE = "gbk", "big5", "shift_jis"
FREQUENT_TRADITIONAL = range(0xA4, 0xC7)
FREQUENT_JAPANESE = range(0x88, 0x99)

EMOJI = (
    "😀😁😂😃😄😅😆😇😈😉😊😋😌😍😎😏😐😑😒😓😔😕😖😗😘😙😚😛😜😝😞😟😠😡😢😣😤😥😦😧😨😩😪😫😬😭😮😯😰😱😲😳😴😵😶😷"
    "🙁🙂🙃🙄🤐🤑🤒🤓🤔🤕🤗🤠🤡🤢🤣🤤🤥🤧🤨🤩🤪🤫🤭🤯🥰🥱🥲🥳🥴🥺😸😹😺😻😼😽😾😿🙀🙈🙉🙊💀👻👽👾🤖💩👹👺"
    "👋👌👍👎👊👏🙌🙏💪✌✋✊☝🤞🤘🤙🤝🤟🖐👀👶👦👧👨👩👴👵👸🤴🎅👼💃🕺👑🎩👒👓🎀"
    "❤💔💕💖💗💘💙💚💛💜💝💞💟🖤🧡🤍🤎💯💢💥💦💨💫💬💤💋💌💍💎"
    "🐶🐱🐭🐹🐰🦊🐻🐼🐨🐯🦁🐮🐷🐸🐵🐔🐧🐦🐤🦆🦅🦉🐺🐗🐴🦄🐝🐛🦋🐌🐞🐢🐍🐙🦀🐠🐟🐬🐳🦈🐊🐘🦒🐫🐑🐐🐈🐕🐾🐉🦖"
    "🌵🎄🌲🌳🌴🌱🌿☘🍀🍁🍂🍃🌷🌸🌹🌺🌻🌼💐🍄🌍🌎🌏🌙🌛🌝🌞⭐🌟✨⚡☀⛅☁🌈☔❄⛄🔥💧🌊"
    "🍎🍊🍋🍌🍉🍇🍓🍒🍑🍍🥝🍅🥑🌽🥕🍞🧀🍔🍟🍕🌭🍜🍣🍦🍩🍪🎂🍰🍫🍬🍭🍺🍻🍷☕🍵🥛"
    "⚽🏀🏈⚾🎾🏐🏆🏅🥇🥈🥉🎮🎲🎯🎨🎵🎶🎤🎸🎁🎈🎉🎊🎃🎓🚀✈🚗🚲🚢🏠🏡🏰🗼🗽⛺🎡🎠🌃"
    "💰💵💡📱💻📷🔔🔑🔒📚✏📌✅❌❓❗⭕➕🆗🆒🆕♠♥♦♣♀♂☮☯♻🇨🇳🇺🇸🇯🇵🇰🇷"
)


def of_codec(codec, leads=range(0x81, 0xFF)):
    """All single characters of an old two-byte character set."""
    found = set()
    for lead in leads:
        for trail in range(0x40, 0xFF):
            try:
                text = bytes([lead, trail]).decode(codec)
            except UnicodeDecodeError:
                continue
            if len(text) == 1 and ord(text) >= 0x2000:
                found.add(text)
    return found


def forget_foreign_forms(font):
    """Keeps the Japanese and Taiwanese forms of a Chinese character only where those countries write it."""
    keeps = {"JAN ": of_codec(JAPANESE, FREQUENT_JAPANESE), "ZHT ": of_codec(TRADITIONAL, FREQUENT_TRADITIONAL)}
    glyphs = font.getBestCmap()
    table = font["GSUB"].table
    for script in table.ScriptList.ScriptRecord:
        for language in script.Script.LangSysRecord:
            if language.LangSysTag not in keeps:
                continue
            wanted = {glyphs[ord(text)] for text in keeps[language.LangSysTag] if ord(text) in glyphs}
            for index in language.LangSys.FeatureIndex:
                feature = table.FeatureList.FeatureRecord[index]
                if feature.FeatureTag == "locl":
                    keep_only(table, feature.Feature.LookupListIndex, wanted)


def keep_only(table, lookups, wanted):
    for index in lookups:
        for part in table.LookupList.Lookup[index].SubTable:
            part = getattr(part, "ExtSubTable", part)
            part.mapping = {glyph: other for glyph, other in part.mapping.items() if glyph in wanted}


def cut(source, target, characters=None, number=-1, prepare=None, **settings):
    options = subset.Options(hinting=False, name_IDs=[0, 1, 2, 13, 14], notdef_outline=True, **settings)
    font = TTFont(source, fontNumber=number, recalcTimestamp=False)
    if prepare:
        prepare(font)
    cutter = subset.Subsetter(options)
    cutter.populate(unicodes=font.getBestCmap() if characters is None else {ord(text) for text in characters})
    cutter.subset(font)
    font.save(TARGET / target)
    print(f"{(TARGET / target).stat().st_size // 1024:6} KB  {target}")


def main(packages):
    google = pathlib.Path(packages) / "@expo-google-fonts"
    cut(google / "fredoka/600SemiBold/Fredoka_600SemiBold.ttf", "Fredoka-SemiBold.ttf")
    cut(google / "nunito/600SemiBold/Nunito_600SemiBold.ttf", "Nunito-SemiBold.ttf")
    cut(google / "nunito/900Black/Nunito_900Black.ttf", "Nunito-Black.ttf")
    for script in ("Thai", "Arabic"):
        for weight in ("Regular", "Bold"):
            cut(DEBIAN / f"truetype/noto/NotoSans{script}-{weight}.ttf", f"NotoSans{script}-{weight}.ttf")

    hangul = {chr(code) for code in range(0xAC00, 0xD7A4)}
    east = of_codec(CHINESE) | of_codec(TRADITIONAL) | of_codec(JAPANESE) | hangul
    cut(DEBIAN / "opentype/noto/NotoSansCJK-Medium.ttc", "NotoSansCJK-Medium.otf", east, number=2, prepare=forget_foreign_forms,
        layout_features=["locl"], layout_scripts=["DFLT", "hani.dflt", "hani.JAN ", "hani.ZHT ", "kana.dflt", "kana.JAN "])
    cut(DEBIAN / "truetype/noto/NotoColorEmoji.ttf", "NotoColorEmoji.ttf", EMOJI + "\ufe0f\u200d")


if __name__ == "__main__":
    main(sys.argv[1])
