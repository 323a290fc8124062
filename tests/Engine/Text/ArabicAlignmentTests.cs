/*
 * Checks on which side a text set to MiddleLeft is drawn once the language is "ar", depending on
 * its words and on what stands around it. The constructor sets the language before a test adds its
 * text. Each test then places neighbours by the distance of their middle from the middle of the
 * stage. SideOf reads the result from the finished mesh and not from a property, so the asserts
 * hold for what is really drawn.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Texts;

/// <summary>On which half of its box a text of the Arabic game stands.</summary>
public sealed class ArabicAlignmentTests : IDisposable
{
    /// <summary>
    /// The signs that SideOf returns, so the two can be compared directly.
    /// </summary>
    private const int Left = -1, Right = 1;
    private const string Name = "بترا";

    private readonly ContentStage stage = new();

    public ArabicAlignmentTests() => stage.App.Get<FontBook>().Language = "ar";

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The language decides and not the letters, so the Latin name goes right as well. A count,
    /// with its number at or near the start, stays where MiddleLeft puts it.
    /// </summary>
    [Theory]
    [InlineData("القصة", Right)]
    [InlineData("كل يوم جولات جديدة.", Right)]
    [InlineData("Lina", Right)]
    [InlineData("30 ث", Left)]
    [InlineData("×5", Left)]
    public void WordsBeginAtTheRightInArabicAndCountsStayBesideTheirPicture(string words, int side)
    {
        var text = stage.Add<Text>("Text", 700, 100);
        (text.Text, text.Alignment) = (words, Alignment.MiddleLeft);
        Assert.Equal(side, SideOf(text));
    }

    /// <param name="lineOfValue">How far above the name's line the value stands.</param>
    /// <param name="isButton">A button beside a name is no value of it.</param>
    [Theory]
    [InlineData(0, false, Left)]
    [InlineData(-100, false, Right)]
    [InlineData(0, true, Right)]
    public void AnArabicNameStaysBesideItsPictureWhenAValueFollowsInItsLine(float lineOfValue, bool isButton, int side)
    {
        var text = stage.Add<Text>("Name", 400, 40);
        (text.Text, text.Alignment) = (Name, Alignment.MiddleLeft);
        var value = stage.Add<Text>("Value", 100, 40);
        // The name's box reaches from -200 to 200 and the value's from 200 to 300, so the value
        // begins where the name's box ends. At -100 the value spans -120 to -80 in height, clear
        // of the name's -20 to 20, and no longer shares its line.
        value.Rect!.AnchoredPosition = new Vector2(250, lineOfValue);
        if (isButton) value.Owner.Add<Button>();
        Assert.Equal(side, SideOf(text));
    }

    [Theory]
    [InlineData(Name, -250, Left)]
    [InlineData(Name, 0, Right)]
    [InlineData("ضم بترا إليك!", -250, Right)]
    public void AnArabicNameStaysBesideThePictureBeforeItAndASentenceDoesNot(string words, int picture, int side)
    {
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = (words, Alignment.MiddleLeft);
        // At -250 the picture covers -290 to -210 and ends 10 before the name's box begins; at 0
        // it lies in the middle of the box and does not come before the name.
        stage.Add<Image>("Picture", 80, 80).Rect!.AnchoredPosition = new Vector2(picture, 0);
        Assert.Equal(side, SideOf(text));
    }

    [Fact]
    public void AnArabicNameKeepsItsSideBesideAnotherText()
    {
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = (Name, Alignment.MiddleLeft);
        // The same size and place as the picture that holds a name at the left in the test above,
        // but a text has no such effect.
        stage.Add<Text>("Number", 80, 80).Rect!.AnchoredPosition = new Vector2(-250, 0);
        Assert.Equal(Right, SideOf(text));
    }

    /// <param name="picture">Where its middle is, from the middle of the text.</param>
    [Theory]
    [InlineData(250, false, Left)]
    [InlineData(60, false, Left)]
    [InlineData(-30, false, Right)]
    [InlineData(300, false, Right)]
    [InlineData(250, true, Right)]
    [InlineData(200, true, Left)]
    public void ArabicWordsStayAwayFromAPictureAtTheEndOfTheirBox(float picture, bool isButton, int side)
    {
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = ("ضم بترا إليك!", Alignment.MiddleLeft);
        var image = stage.Add<Image>("Picture", 80, 80);
        // The words' box ends at 200. A picture at 250 covers 210 to 290 and drives them to the
        // left, and so does one at 60, inside the right half. At 300 it begins at 260, too far off
        // to matter, and at -30 it is no longer at the end. A button counts only where it reaches
        // into the box: at 200 it covers 160 to 240.
        image.Rect!.AnchoredPosition = new Vector2(picture, 0);
        if (isButton) image.Owner.Add<Button>();
        Assert.Equal(side, SideOf(text));
    }

    [Theory]
    [InlineData(-250, Left)]
    [InlineData(-400, Right)]
    public void AnArabicNameInAColumnStaysBesideThePictureOfItsColumn(float picture, int side)
    {
        var column = stage.Add<ColumnLayout>("Column", 400, 80);
        var text = stage.Add<Text>("Name", 400, 40, column.Owner);
        (text.Text, text.Alignment) = (Name, Alignment.MiddleLeft);
        // The picture stands outside the column. At -250 it ends 10 from the column's left edge at
        // -200; at -400 it ends 160 away and no longer counts as the column's own.
        stage.Add<Image>("Picture", 80, 80).Rect!.AnchoredPosition = new Vector2(picture, 0);
        // Lets the column place its text before the sides are compared.
        stage.App.Frames();
        Assert.Equal(side, SideOf(text));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void AnArabicNameThatFollowsTheLanguageBeginsAtTheRightBesideAnyPicture(bool textFollows, bool rowFollows)
    {
        var row = stage.Add<RowLayout>("Row", 600, 80);
        // Following the language on either the text or the row around it is enough to send the
        // name right, although a picture stands before it.
        row.FollowsLanguage = rowFollows;
        stage.Add<Image>("Picture", 80, 80, below: row.Owner);
        var text = stage.Add<Text>("Name", 400, 80, below: row.Owner);
        (text.Text, text.Alignment, text.FollowsLanguage) = (Name, Alignment.MiddleLeft, textFollows);
        stage.App.Frames();
        Assert.Equal(Right, SideOf(text));
    }

    [Fact]
    public void TheLinesOfAnArabicNameBesideAPictureBeginBelowEachOther()
    {
        // Lines of six letters and two, so that their beginnings agree only if they are aligned at
        // the right.
        var text = stage.Add<Text>("Name", 400, 80);
        (text.Text, text.Alignment) = ("مممممم\nمم", Alignment.MiddleLeft);
        stage.Add<Image>("Picture", 80, 80).Rect!.AnchoredPosition = new Vector2(-250, 0);
        var corners = text.CurrentMesh().Vertices.Select(corner => corner.Position);
        // The two lines lie above and below the middle of the box, so the sign of y tells them
        // apart. Arabic begins at the right, which makes the largest x of a line its beginning.
        var begins = corners.GroupBy(corner => corner.Y > 0).Select(line => line.Max(corner => corner.X)).ToArray();
        Assert.Equal(begins[0], begins[1], 0.5f);
        // Both lines must still begin in the left half, beside the picture.
        Assert.True(begins[0] < 0);
    }

    /// <summary>
    /// The sign of the average x tells the half only while the words are clearly shorter than their
    /// box. A mesh without corners makes Average throw.
    /// </summary>
    private static int SideOf(Text text) => MathF.Sign(text.CurrentMesh().Vertices.Average(corner => corner.Position.X));
}
