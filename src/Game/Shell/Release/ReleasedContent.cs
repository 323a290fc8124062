/*
 * Holds the released ids as compact text and expands it into arrays, whose order is the order of
 * display. Where a list depends on the version, the caller's flag picks the pieces that differ.
 * Each call parses its text anew and returns a fresh array.
 */
using System.Globalization;

namespace Brenvale.Game.Shell;

/// <summary>Which cities, themes and achievements exist, in the order in which the game shows them; "a-b" is a run of ids.</summary>
internal static class ReleasedContent
{
    public static int[] Cities() => Read(
        "1-4 9 6 5 7 8 10-13 15 17 16 14 18-20 23 21 24 26 27 22 32 25 29 28 34 33 36 35 37-39 48 46 41-43 49 44 52 45 55 40 51 56 53 " +
        "59 58 61 50 62 47 57 64 60 54 71 70 69 68 73 74 67 65 75 72 76 77 66 63 79 78 81 80 82-105 107 106 108-171 177-179 176 172-175 " +
        "180-199");

    public static int[] SecondWorldCities(bool isNextVersion) => Read(
        "204-209 200-203 210-214 216 215 218 217 219-439" + (isNextVersion ? " 440" : ""));

    /// <summary>
    /// The next version adds 381 and also swaps two pairs, 204 with 205 and 281 with 282.
    /// </summary>
    public static int[] Themes(bool isNextVersion) => Read(
        "40 22 21 1 3 8-10 4 6 11 13 7 14 12 15 16 18 17 23 24 26 19 25 20 29 27 30 33 31 34 32 28 37 45 41 43 35 42 48 47 49 46 53 52 " +
        "55 51 54 57-61 63 62 56 67 39 50 65 64 69 72 66 76 71 75 80 77 84 81 78 82 85 87 68 79 86 88 91 90 89 92 94 93 97 95 96 100 " +
        "83 98 101 102 105 103 104 110 106 109 107 112 111 113-116 120 117 121 122 119 123 125 128 126 127 129-131 137 132-134 139 " +
        "73 140 135 136 142 36 70 141 138 148-151 144 124 153 118 99 152 143 154 146 157 108 145 156 162 147 158 155 163 160 " +
        "166-168 164 159 169-171 175 173 177 172 176 178-182 174 183 186 185 184 165 189-191 188 192 196 195 193 194 197-203 " +
        (isNextVersion ? "205 204" : "204 205") +
        " 209 208 206 207 210 212 213 211 214-225 228 227 226 229-231 233 234 232 235-237 240 239 238 241 245 187 242 243 247 246 " +
        "248 249 251 252 250 253 255-258 254 259-280 " +
        (isNextVersion ? "281 282" : "282 281") +
        " 283 287 288 284 286 292 294-297 161 299 300 289 301 285 302 291 303-305 293 306-309 290 298 310-380 " +
        (isNextVersion ? "381 382 2" : "382 2"));

    public static int[] Achievements(bool isNextVersion) => Read(
        "1005 1001-1004 1006-1197 1200-1205 1198 1199 1206-1212 1214 1213 1216 1215 1217-1437" + (isNextVersion ? " 1438" : ""));

    /// <summary>
    /// Exactly one space must part the entries, also where strings are joined; a second one would
    /// yield an empty part, on which int.Parse throws.
    /// </summary>
    private static int[] Read(string list) => [.. list.Split(' ').SelectMany(Run)];

    /// <summary>
    /// Both ends belong to the run: "10-13" starts at 10 and counts 13 - 10 + 1 = 4 ids. A single
    /// "9" has one piece that serves as both ends and gives just 9.
    /// </summary>
    private static IEnumerable<int> Run(string part)
    {
        var ends = part.Split('-');
        var first = int.Parse(ends[0], CultureInfo.InvariantCulture);
        return Enumerable.Range(first, int.Parse(ends[^1], CultureInfo.InvariantCulture) - first + 1);
    }
}
