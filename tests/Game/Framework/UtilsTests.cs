/*
 * Checks the static helpers of U2Utils, most of them with rows of input and expected output:
 * texts, prices, times, sizes, maps in saves, bytes, positions on a circle, digests and random
 * values. The later tests build scene objects, images and texts, or move a clock forward. The
 * fixture keeps an App running for all of them.
 */
using System.Numerics;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class UtilsTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Without a scheme no host can be told apart, so the path is empty.
    /// </summary>
    [Theory]
    [InlineData("https://host/a/b/c", "/a/b/c")]
    [InlineData("host/a", "")]
    public void TheHostIsNoPartOfAPath(string url, string expected) => Assert.Equal(expected, U2Utils.GetUrlPath(url));

    /// <summary>
    /// The wide space becomes a plain one too, while characters without a narrow form, such as 塔,
    /// stay.
    /// </summary>
    [Theory]
    [InlineData("Ｈａｌｌｏ！　ａ", "Hallo! a")]
    [InlineData("塔 ～", "塔 ~")]
    public void WideLettersBecomeNarrow(string wide, string expected) => Assert.Equal(expected, U2Utils.ToDBC(wide));

    [Theory]
    [InlineData("Ana🦊", "Ana")]
    [InlineData("✂a\uE000b", "ab")]
    [InlineData("安娜 é", "安娜 é")]
    public void NamesKeepLettersOnly(string name, string expected)
    {
        Assert.Equal(expected, U2Utils.FilterEmoji(name));
        Assert.Equal(name != expected, U2Utils.IsFilterEmoji(name));
    }

    /// <summary>
    /// The comma in 1,234.50 separates thousands and is skipped. Only the first number counts, so
    /// "(6,00)" is ignored, and separators without a digit give 0.
    /// </summary>
    [Theory]
    [InlineData("US$1,234.50", 1234.5f)]
    [InlineData("￥6.00 (6,00)", 6)]
    [InlineData("free", 0)]
    [InlineData(",.", 0)]
    public void APriceIsTheFirstNumberOfItsText(string text, float expected) => Assert.Equal(expected, U2Utils.GetPriceFilterStr(text));

    /// <summary>
    /// Hundredths are cut, not rounded: 0.057 shows .05. The brief form leaves out the hours only
    /// when there are none.
    /// </summary>
    [Theory]
    [InlineData(3725.5f, "01:02:05.50", "01:02:05")]
    [InlineData(65, "00:01:05.00", "01:05")]
    [InlineData(0.057f, "00:00:00.05", "00:00")]
    [InlineData(float.NaN, "-", "-")]
    [InlineData(float.PositiveInfinity, "-", "-")]
    public void TimesReadLikeAClock(float seconds, string full, string brief)
    {
        Assert.Equal(full, U2Utils.HumanTime(seconds, true, true));
        Assert.Equal(brief, U2Utils.HumanTime(seconds, false, false));
    }

    [Theory]
    [InlineData(1023, "1023 Bytes")]
    [InlineData(1024, "1 KB")]
    [InlineData(1536, "1.5 KB")]
    [InlineData(1 << 20, "1 MB")]
    [InlineData(1 << 30, "1 GB")]
    public void SizesHaveTheLargestUnitThatFits(long length, string expected) => Assert.Equal(expected, U2Utils.FileSizeString(length));

    [Fact]
    public void MapsInSavesAreReadBackInBothForms()
    {
        const string saved = "3_x_y,7_z_w";
        Assert.Equal(saved, U2Utils.DicToString(new Dictionary<int, string> { [3] = "x_y", [7] = "z_w" }));
        // StringToDic skips "8_q", which has two parts where it wants three, and the empty piece
        // after the last comma.
        Assert.Equal(saved, U2Utils.DicToString(U2Utils.StringToDic(saved + ",8_q,")));
        // The other form keeps only the key and the part after it, so "3_x_y" becomes "3_x", and a
        // bare key is skipped.
        Assert.Equal("3_x,7_z", U2Utils.DicToString(U2Utils.StringToDictWithStr("3_x_y,7_z,8")));
        Assert.Empty(U2Utils.StringToDic(""));
        Assert.Throws<FormatException>(() => U2Utils.StringToDic("a_b_c"));
    }

    [Fact]
    public void BytesComeLowestFirstAndInWholeNumbersOnly()
    {
        // Starting at 1 skips the 9. The int takes four bytes and moves the offset to 5; the short
        // then reads FE FF, lowest first, as 0xFFFE = -2 and moves it to 7.
        var offset = 1;
        Assert.Equal(0x04030201, U2Utils.BytesToInt([9, 1, 2, 3, 4, 0xFE, 0xFF], ref offset));
        Assert.Equal(-2, U2Utils.BytesToShort([9, 1, 2, 3, 4, 0xFE, 0xFF], ref offset));
        Assert.Equal(7, offset);
        Assert.Throws<ArgumentOutOfRangeException>(() => U2Utils.BytesToInt([1, 2, 3], ref offset));
        Assert.Equal("塔a", U2Utils.BytesToString(U2Utils.StringToBytes("塔a")));
        Assert.Equal([1.5f, -2], U2Utils.FromBytes(U2Utils.ToBytes(new[] { 1.5f, -2 })));
        // Lengths that do not divide evenly are refused instead of the rest being dropped; a float
        // takes four bytes.
        Assert.Throws<ArgumentOutOfRangeException>(() => U2Utils.BytesToString([1, 2, 3]));
        Assert.Throws<ArgumentOutOfRangeException>(() => U2Utils.FromBytes([1, 2, 3, 4, 5]));
    }

    /// <summary>
    /// From 0.875 to 0.125 the shorter way passes 1 and is 0.25 long, so a quarter of it gives
    /// 0.9375. Halfway is 1 and is not turned into 0. With both sides equally long, 0.75 to 0.25
    /// goes through 0.5. The fractions are exact in binary, so no tolerance is needed.
    /// </summary>
    [Theory]
    [InlineData(0.875f, 0.125f, 0.25f, 0.9375f)]
    [InlineData(0.125f, 0.875f, 0.25f, 0.0625f)]
    [InlineData(0.875f, 0.125f, 0.5f, 1)]
    [InlineData(0.75f, 0.25f, 0.5f, 0.5f)]
    public void ACircleIsCrossedOnItsShorterSide(float from, float target, float part, float expected)
    {
        Assert.Equal(expected, U2Utils.LerpAround01(from, target, part));
        Assert.Equal(target, U2Utils.MoveTowardsAround01(from, target, 1));
    }

    /// <summary>
    /// 0.875 + 0.1875 = 1.0625, which wraps to 0.0625. In the last row the step is longer than the
    /// distance and stops at the target.
    /// </summary>
    [Theory]
    [InlineData(0.875f, 0.125f, 0.1875f, 0.0625f)]
    [InlineData(0.125f, 0.875f, 0.0625f, 0.0625f)]
    [InlineData(0.25f, 0.5f, 0.125f, 0.375f)]
    [InlineData(0.25f, 0.5f, 0.75f, 0.5f)]
    public void AStepOnACircleNeverPassesItsTarget(float from, float target, float step, float expected)
    {
        Assert.Equal(expected, U2Utils.MoveTowardsAround01(from, target, step));
        // Parts outside 0 to 1 are limited, giving the target for 3 and the start for -3.
        Assert.Equal((target, from), (U2Utils.LerpAround01(from, target, 3), U2Utils.LerpAround01(from, target, -3)));
    }

    [Fact]
    public void DigestsAndIdsHaveTheFormThatServersExpect()
    {
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", U2Utils.EncryptMd5("abc", Encoding.UTF8));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", U2Utils.EncryptMd5("abc", Encoding.UTF8, false));
        Assert.Matches("^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$", U2Utils.GetGuid());
        // The argument is not the length: 5 gives 20 characters.
        Assert.Matches("^[0-9A-Za-z]{20}$", U2Utils.GetRandomString(5));
    }

    [Fact]
    public void LotteryNumbersStayWithinTheirRange()
    {
        // Both ends, 5 and 10, belong to the range. With draws spread evenly, 2000 of them make a
        // missing number practically impossible.
        var drawn = Enumerable.Range(0, 2000).Select(_ => U2Utils.GetLotteryNum()).ToHashSet();
        Assert.Equal([5, 6, 7, 8, 9, 10], drawn.Order());
    }

    [Fact]
    public void TheSteadyClockIgnoresTheCalendar()
    {
        var calendar = new PlayerCalendar(new DateTime(2026, 1, 1));
        using var other = new App(new AppOptions { Calendar = calendar });
        var start = U2Utils.TimestampMillis();
        other.Run(2);
        // Only the difference is compared, with 5 milliseconds allowed either way.
        Assert.Equal(2000, U2Utils.TimestampMillis() - start, 5.0);
    }

    [Fact]
    public void ObjectsAreMappedWithTheirRootAndTheLastOfANameWins()
    {
        var root = new SceneObject("Root");
        new SceneObject("Row", root);
        var second = new SceneObject("Inner", new SceneObject("Box", root));
        // This "Row" lies deeper and is reached after the first, so it takes over the shared key.
        // It is switched off to show that inactive objects are collected too.
        var last = new SceneObject("Row", second);
        last.SetActive(false);
        var map = U2Utils.CollectAllGameObjects(root);
        Assert.Equal(["Box", "Inner", "Root", "Row"], map.Keys.Order());
        Assert.Same(last, map["Row"]);
    }

    [Fact]
    public void PicturesAreMadeSmallerButNeverLarger()
    {
        var image = new SceneObject("Picture").Add<Image>();
        image.Sprite = new Sprite(new Texture(200, 100));
        // The limit of 50 applies to the height, and the width shrinks in proportion. The next
        // call starts from the sprite's own 200 by 100, not from the reduced size.
        U2Utils.SetImageSize(image, 50);
        Assert.Equal(new Vector2(100, 50), image.Rect!.Size);
        U2Utils.SetImageSize(image, 300);
        Assert.Equal(new Vector2(200, 100), image.Rect.Size);
    }

    [Fact]
    public void AnUnderlineIsAsWideAsItsText()
    {
        var text = new SceneObject("Link").Add<Text>();
        text.Text = "Read the rules";
        // The underline is a child and inherits this scale of 2, so its own scale must stay 1 or
        // the enlargement would count twice.
        text.Owner.LocalScale = new Vector3(2);
        U2Utils.AddTextLine(text);
        var line = text.Owner.FindChild("Underline")!.Get<Text>()!;
        Assert.InRange(line.PreferredWidth / text.PreferredWidth, 0.9f, 1.1f);
        Assert.Equal((-20, Vector3.One), (line.Rect!.AnchoredPosition.Y, line.Owner.LocalScale));
    }
}
