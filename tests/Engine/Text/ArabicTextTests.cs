/*
 * Checks the order in which letters are drawn when Arabic, Latin, numbers and signs share a line,
 * and where typing goes on in an Arabic field. A mesh does not say which letter a corner belongs
 * to, so the tests give the letters colours through tags, sort the corners by x and read the
 * colours from left to right. They rely on four corners for each visible letter and none for a
 * space.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Texts;

public sealed class ArabicTextTests : IDisposable
{
    private readonly ContentStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ArabicRunsToTheLeftAndNumbersInItToTheRight()
    {
        var text = stage.Add<Text>("Text", 700, 100);
        text.Text = "<color=red>م</color> <color=blue>1</color><color=lime>2</color> <color=yellow>a</color>م";
        // The first corner of each letter is enough to give its colour and its place.
        var colors = text.CurrentMesh().Vertices.Where((_, i) => i % 4 == 0).OrderBy(corner => corner.Position.X)
            .Select(corner => corner.Color.ToString());
        // From the left: the last Arabic letter, the a, then 1 and 2 in their usual order, and the
        // first letter at the far right.
        Assert.Equal(["#FFFFFFFF", "#FFFF00FF", "#0000FFFF", "#00FF00FF", "#FF0000FF"], colors);
    }

    [Theory]
    [InlineData("<color=red>×</color><color=blue>5</color> <color=yellow>م</color>")]
    [InlineData("<color=yellow>م</color> <color=red>+</color><color=blue>5</color>")]
    [InlineData("<color=yellow>م</color> <color=red>5</color><color=blue>%</color>")]
    public void SignsStayBesideArabicNumbers(string words)
    {
        var text = stage.Add<Text>("Text", 700, 100);
        text.Text = words;
        var colors = text.CurrentMesh().Vertices.Where((_, i) => i % 4 == 0).OrderBy(corner => corner.Position.X)
            .Select(corner => corner.Color.ToString());
        // With the yellow Arabic letter left out, red must stand directly before blue: the sign
        // and its number keep the order in which they are written.
        Assert.Equal(["#FF0000FF", "#0000FFFF"], colors.Where(color => color != "#FFFF00FF"));
    }

    /// <param name="words">As they are written and read.</param>
    /// <param name="seen">The same from the left edge, without spaces.</param>
    [Theory]
    [InlineData("\u0645 $5", "$5\u0645")]
    [InlineData("\u0645 5$", "5$\u0645")]
    [InlineData("5-3\u0645", "\u06455-3")]
    [InlineData("\u0645 \u0665%", "\u0665%\u0645")]
    [InlineData("ab$\u0645", "ab$\u0645")]
    [InlineData("\u0645%\u0628", "\u0628%\u0645")]
    [InlineData("\u0645 \u0665,\u0663", "\u0665,\u0663\u0645")]
    [InlineData("!\u0645", "\u0645!")]
    [InlineData("a\u0645", "\u0645a")]
    [InlineData("ab\u0645", "ab\u0645")]
    [InlineData("\uFEE1\uFEE2", "\uFEE2\uFEE1")]
    [InlineData("\uFB56\uFB58", "\uFB58\uFB56")]
    public void NumbersSignsAndNamesStandInTheOrderInWhichTheyAreRead(string words, string seen)
    {
        var text = stage.Add<Text>("Text", 700, 100);
        // Each letter carries its index as the blue part of its colour, so the third letter, for
        // instance, becomes #000002.
        text.Text = string.Concat(words.Select((letter, i) => $"<color=#0000{i:X2}>{letter}</color>"));
        // Chunk keeps the four corners of a letter together, and the smallest x is its left edge.
        // Blue times 255, rounded, gives back the index, and with it the letter as it was written.
        var order = text.CurrentMesh().Vertices.Chunk(4).OrderBy(letter => letter.Min(corner => corner.Position.X))
            .Select(letter => words[(int)MathF.Round(letter[0].Color.B * 255)]);
        Assert.Equal(seen, string.Concat(order));
    }

    [Theory]
    [InlineData(1, "بabc")]
    [InlineData(-1, "abcب")]
    public void TypingInArabicGoesOnWhereThePlayerClicks(int side, string words)
    {
        var input = stage.Add<Image>("Field", 400, 60).Owner.Add<InputField>();
        stage.Hand.Click("Field");
        stage.Hand.Type("مرحبا");
        // The field is 400 wide, so 195 to either side of its middle is 5 inside its edge. The
        // right edge is the beginning of an Arabic text and the left edge its end.
        stage.Hand.Click(new Vector2(360 + side * 195, 640));
        stage.Hand.Type("ب");
        // "abc" stands for the word typed first, which keeps the expected order readable in the
        // cases above.
        Assert.Equal(words.Replace("abc", "مرحبا"), input.Text);
    }
}
