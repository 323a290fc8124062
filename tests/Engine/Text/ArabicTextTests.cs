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
        var colors = text.CurrentMesh().Vertices.Where((_, i) => i % 4 == 0).OrderBy(corner => corner.Position.X)
            .Select(corner => corner.Color.ToString());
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
        text.Text = string.Concat(words.Select((letter, i) => $"<color=#0000{i:X2}>{letter}</color>"));
        var order = text.CurrentMesh().Vertices.Chunk(4).OrderBy(letter => letter.Min(corner => corner.Position.X))
            .Select(letter => words[(int)MathF.Round(letter[0].Color.B * 255)]);
        Assert.Equal(seen, string.Concat(order));
    }

    [Theory]
    [InlineData("القصة", 1)]
    [InlineData("كل يوم جولات جديدة.", 1)]
    [InlineData("Lina", 1)]
    [InlineData("30 ث", -1)]
    [InlineData("×5", -1)]
    public void WordsBeginAtTheRightInArabicAndCountsStayBesideTheirPicture(string words, int side)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Text", 700, 100);
        (text.Text, text.Alignment) = (words, Alignment.MiddleLeft);
        Assert.Equal(side, MathF.Sign(text.CurrentMesh().Vertices.Average(corner => corner.Position.X)));
    }

    [Theory]
    [InlineData(0, false, -1)]
    [InlineData(-100, false, 1)]
    [InlineData(0, true, 1)]
    public void AnArabicNameStaysBesideItsPictureWhenAValueFollowsInItsLine(float lineOfValue, bool isButton, int side)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Name", 400, 40);
        (text.Text, text.Alignment) = ("بترا", Alignment.MiddleLeft);
        var value = stage.Add<Text>("Value", 100, 40);
        value.Rect!.AnchoredPosition = new Vector2(250, lineOfValue);
        if (isButton) value.Owner.Add<Button>();
        Assert.Equal(side, MathF.Sign(text.CurrentMesh().Vertices.Average(corner => corner.Position.X)));
    }

    [Theory]
    [InlineData("بترا", -250, -1)]
    [InlineData("بترا", 0, 1)]
    [InlineData("ضم بترا إليك!", -250, 1)]
    public void AnArabicNameStaysBesideThePictureBeforeItAndASentenceDoesNot(string words, int picture, int side)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = (words, Alignment.MiddleLeft);
        stage.Add<Image>("Picture", 80, 80).Rect!.AnchoredPosition = new Vector2(picture, 0);
        Assert.Equal(side, MathF.Sign(text.CurrentMesh().Vertices.Average(corner => corner.Position.X)));
    }

    [Fact]
    public void AnArabicNameKeepsItsSideBesideAnotherText()
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = ("بترا", Alignment.MiddleLeft);
        stage.Add<Text>("Number", 80, 80).Rect!.AnchoredPosition = new Vector2(-250, 0);
        Assert.True(text.CurrentMesh().Vertices.Average(corner => corner.Position.X) > 0);
    }

    /// <param name="picture">Where its middle is, from the middle of the text.</param>
    [Theory]
    [InlineData(250, false, -1)]
    [InlineData(60, false, -1)]
    [InlineData(-30, false, 1)]
    [InlineData(300, false, 1)]
    [InlineData(250, true, 1)]
    [InlineData(200, true, -1)]
    public void ArabicWordsStayAwayFromAPictureAtTheEndOfTheirBox(float picture, bool isButton, int side)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = ("ضم بترا إليك!", Alignment.MiddleLeft);
        var image = stage.Add<Image>("Picture", 80, 80);
        image.Rect!.AnchoredPosition = new Vector2(picture, 0);
        if (isButton) image.Owner.Add<Button>();
        Assert.Equal(side, MathF.Sign(text.CurrentMesh().Vertices.Average(corner => corner.Position.X)));
    }

    [Theory]
    [InlineData(-250, -1)]
    [InlineData(-400, 1)]
    public void AnArabicNameInAColumnStaysBesideThePictureOfItsColumn(float picture, int side)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var column = stage.Add<ColumnLayout>("Column", 400, 80);
        var text = stage.Add<Text>("Name", 400, 40, column.Owner);
        (text.Text, text.Alignment) = ("بترا", Alignment.MiddleLeft);
        stage.Add<Image>("Picture", 80, 80).Rect!.AnchoredPosition = new Vector2(picture, 0);
        stage.App.Frames();
        Assert.Equal(side, MathF.Sign(text.CurrentMesh().Vertices.Average(corner => corner.Position.X)));
    }

    [Theory]
    [InlineData(1, "بabc")]
    [InlineData(-1, "abcب")]
    public void TypingInArabicGoesOnWhereThePlayerClicks(int side, string words)
    {
        var input = stage.Add<Image>("Field", 400, 60).Owner.Add<InputField>();
        stage.Hand.Click("Field");
        stage.Hand.Type("مرحبا");
        stage.Hand.Click(new Vector2(360 + side * 195, 640));
        stage.Hand.Type("ب");
        Assert.Equal(words.Replace("abc", "مرحبا"), input.Text);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void AnArabicNameThatFollowsTheLanguageBeginsAtTheRightBesideAnyPicture(bool textFollows, bool rowFollows)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var row = stage.Add<RowLayout>("Row", 600, 80);
        row.FollowsLanguage = rowFollows;
        stage.Add<Image>("Picture", 80, 80, below: row.Owner);
        var text = stage.Add<Text>("Name", 400, 80, below: row.Owner);
        (text.Text, text.Alignment, text.FollowsLanguage) = ("بترا", Alignment.MiddleLeft, textFollows);
        stage.App.Frames();
        Assert.True(text.CurrentMesh().Vertices.Average(corner => corner.Position.X) > 0);
    }

    [Fact]
    public void TheLinesOfAnArabicNameBesideAPictureBeginBelowEachOther()
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = ("مممممم\nمم", Alignment.MiddleLeft);
        stage.Add<Image>("Picture", 80, 80).Rect!.AnchoredPosition = new Vector2(-250, 0);
        var corners = text.CurrentMesh().Vertices.Select(corner => corner.Position);
        var begins = corners.GroupBy(corner => corner.Y > 0).Select(line => line.Max(corner => corner.X)).ToArray();
        Assert.Equal(begins[0], begins[1], 0.5f);
        Assert.True(begins[0] < 0);
    }
}
