/*
 * Checks how texts are measured, fitted to their boxes, read for tags and turned into meshes, on
 * the canvas and in space. Many tests set the words and read the sizes or ShownLines straight
 * away, since these have to be right without waiting for a frame. Where a layout or FitContent
 * sets sizes, frames are run first. Tests about letters look at mesh corners, and LetterOf goes on
 * to the pixels of the texture.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Texts;

public sealed class TextTests : IDisposable
{
    private readonly ContentStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheTextsOfARowShrinkTogether()
    {
        var row = stage.Add<RowLayout>("Row", 400, 60);
        var texts = Array.ConvertAll(["Play", "Congratulations"], words =>
        {
            // The labels are not neighbours: each has its own button, and the row above them is
            // what they share.
            var text = stage.Add<Text>("Label", 60, 30, stage.Add<Image>("Button", 100, 60, row.Owner).Owner);
            (text.Text, text.BestFit, text.SmallestSize) = (words, true, 4);
            return text;
        });

        stage.App.Frames(2);
        // "Play" would fit at a larger size by itself but takes the size that the long word needs.
        Assert.Equal(texts[1].ShownSize, texts[0].ShownSize);
        texts[1].Text = "Stop";
        stage.App.Frames(2);
        // With the long word gone, both may grow again; a shared size that could only shrink would
        // fail here.
        Assert.True(texts[0].ShownSize > 20);
    }

    [Theory]
    [InlineData("en", "Your team", true)]
    [InlineData("ar", "فريقك", false)]
    public void ACaptionStandsWhereItsValueIsReadAfterIt(string language, string words, bool isLeft)
    {
        stage.App.Get<FontBook>().Language = language;
        var row = stage.Add<RowLayout>("Row", 400, 60);
        var caption = stage.Add<Text>("Caption", 100, 40, row.Owner);
        var value = stage.Add<Text>("Value", 100, 40, row.Owner);
        (caption.Text, value.Text) = (words, "4,000");
        stage.App.Frames(2);
        // The caption is added first in both languages. Arabic turns the row around, so the first
        // item then stands on the right.
        Assert.Equal(isLeft, caption.Owner.LocalPosition.X < value.Owner.LocalPosition.X);
    }

    [Theory]
    [InlineData("Collect your reward now", 28)]
    [InlineData("领取奖励，开始新的一天！", 50)]
    [InlineData("احصل على مكافأتك الآن", 26)]
    [InlineData("รับรางวัลของคุณ", 33)]
    public void ATextFitsTheSizeItAskedForInTheSameCall(string words, float size)
    {
        var text = stage.Add<Text>("Text", 100, 100);
        text.FontSize = size;
        text.Text = words;
        // A box exactly as wide as the text must hold it in one line; a rounding error in
        // measuring would show as a break here.
        text.Rect!.Width = text.PreferredWidth;
        var oneLine = text.PreferredHeight;
        Assert.Equal([words], text.ShownLines);

        // At 0.6 of its width the text needs two lines. The break added below opens a third one
        // although nothing follows it.
        text.Rect.Width = text.PreferredWidth * 0.6f;
        Assert.Equal(oneLine * 2, text.PreferredHeight, 1f);
        text.Text += "\n";
        Assert.Equal(oneLine * 3, text.PreferredHeight, 2f);
    }

    [Fact]
    public void ATextIsAsWideAsItsWidestLine()
    {
        var text = stage.Add<Text>("Text", 400, 100);
        text.Text = "Windmill";
        var width = text.PreferredWidth;
        foreach (var words in new[] { "Windmill\nof", "of\nWindmill" })
        {
            text.Text = words;
            // The width is compared exactly: the short line must add nothing, whether it comes
            // before or after.
            Assert.Equal(width, text.PreferredWidth);
        }
    }

    [Fact]
    public void BoldWordsAreWiderThanTheSameOnesBesideThem()
    {
        // The regular style is measured again after the bold one, to show that bold letters leave
        // no trace in what is measured next.
        var texts = new[] { FontStyle.Regular, FontStyle.Bold, FontStyle.Regular }.Select(style =>
        {
            var text = stage.Add<Text>("Text", 400, 40);
            (text.Text, text.FontStyle) = ("Windmill", style);
            return text.PreferredWidth;
        }).ToArray();
        Assert.True(texts[1] > texts[0]);
        Assert.Equal(texts[0], texts[2]);
    }

    [Fact]
    public void ASlantedLetterReachesFurtherRight()
    {
        var text = stage.Add<Text>("Text", 400, 40);
        text.Text = "I";
        var reach = Reach();
        text.FontStyle = FontStyle.Italic;
        // The slant pushes the top of the letter to the right by a tenth to a fifth of the font
        // size.
        Assert.InRange(Reach() - reach, text.FontSize * 0.1f, text.FontSize * 0.2f);

        float Reach() => text.CurrentMesh().Vertices.Max(corner => corner.Position.X);
    }

    [Theory]
    [InlineData("Größenänderungsgeschwindigkeit ausgewählt")]
    [InlineData("立即领取风车收藏系列的所有奖励并开始新的冒险旅程吧朋友们快来")]
    [InlineData("รับรางวัลทั้งหมดจากคอลเลกชันกังหันลมตอนนี้เลย")]
    public void BestFitUsesTheLargestSizeThatFits(string words)
    {
        var text = stage.Add<Text>("Text", 300, 60);
        (text.SmallestSize, text.LargestSize, text.BestFit) = (8, 60, true);
        text.Text = words;
        var best = text.ShownSize;
        // The size must lie strictly between the limits of 8 and 60, so that it comes from fitting
        // and not from a limit.
        Assert.InRange(best, 9, 59);

        // A box of 360 x 72 has to give a larger size. The old box is then restored and the found
        // size set as a fixed one, to show that the text really fits its height of 60.
        text.Rect!.Size *= 1.2f;
        Assert.True(text.ShownSize > best);
        text.Rect.Size /= 1.2f;
        (text.BestFit, text.FontSize) = (false, best);
        Assert.True(text.PreferredHeight <= 60);
    }

    [Fact]
    public void ALongWordIsNotCutButMakesItsTextSmaller()
    {
        var text = stage.Add<Text>("Text", 100, 200);
        (text.SmallestSize, text.LargestSize, text.BestFit) = (4, 60, true);
        text.Text = "Congratulations to you";
        // Breaking inside the word would allow larger letters, but it has to stay whole, so the
        // size goes down until it fits the width of 100.
        Assert.Contains("Congratulations", text.ShownLines);
    }

    [Fact]
    public void ABoxHugsAShortTextAndBreaksALongOne()
    {
        var text = stage.Add<Text>("Text", 300, 60);
        var fit = text.Owner.Add<FitContent>();
        (fit.Axes, fit.MostWidth) = (Axes.Both, 200);
        text.Text = "Play";
        // FitContent sizes the box during a frame, so the size is read after one.
        stage.App.Frames();
        var oneLine = text.Rect!.Size;
        Assert.Equal(text.PreferredWidth, oneLine.X);
        text.Text = "Play the windmill level";
        stage.App.Frames();
        // The long text stops at the permitted 200 units and goes on in a second line, which
        // doubles the height.
        Assert.Equal((200, 2), (text.Rect.Width, text.ShownLines.Count()));
        Assert.Equal(oneLine.Y * 2, text.Rect.Height, 1f);
    }

    [Fact]
    public void OnlyWholeCharactersOfANameAreCounted()
    {
        var text = stage.Add<Text>("Name", 100, 40);
        text.Wraps = false;
        text.Text = "Wilhelmina";
        // The box is now exactly ten letters wide, so the longer name below must also stop at 10.
        text.Rect!.Width = text.PreferredWidth;
        Assert.Equal(10, text.CountFitting("Wilhelmina"));
        Assert.Equal(10, text.CountFitting("Wilhelmina the Second"));
        // CountFitting tries out other words, but the text itself must stay as it was.
        Assert.Equal("Wilhelmina", text.Text);

        (text.Wraps, text.Rect.Height) = (true, 80);
        // With two lines the first 14 characters fit. "Secondary" finds no room and is not counted
        // in part.
        Assert.Equal("Wilhelmina the".Length, text.CountFitting("Wilhelmina the Secondary"));
        (text.BestFit, text.SmallestSize) = (true, 4);
        // Best fit may shrink the letters down to 4, so all 24 characters find room.
        Assert.Equal("Wilhelmina the Secondary".Length, text.CountFitting("Wilhelmina the Secondary"));
    }

    /// <summary>
    /// Values may stand with or without quotes. An unknown tag, a closing tag without its opening
    /// one and a size that is no number remain visible.
    /// </summary>
    [Theory]
    [InlineData("<b>5</b> <size=\"40\">of</size> <color=red>9</color>", "5 of 9")]
    [InlineData("a < b, <x>c</x> </b> <size=big>", "a < b, <x>c</x> </b> <size=big>")]
    [InlineData("<color=#2fc50d>(+<b>3</b>)</color>", "(+3)")]
    [InlineData("<a href=https://brenvale.example/a.html/>terms</a>", "terms")]
    public void KnownTagsVanishAndOthersAreShownAsTyped(string words, string seen)
    {
        var text = stage.Add<Text>("Text", 700, 100);
        text.Text = words;
        Assert.Equal([seen], text.ShownLines);
        text.HasTags = false;
        Assert.Equal([words], text.ShownLines);
    }

    /// <summary>
    /// Tags do not count as visible: "Hi y" makes four. The rest turns transparent instead of being
    /// cut off, and that colour is closed before a closing tag and opened again behind it, so that
    /// the tags stay properly nested. An emoji counts as one character, and a count beyond the end
    /// returns the words unchanged.
    /// </summary>
    [Theory]
    [InlineData("<b>Hi <color=red>you</color></b> all", 4,
        "<b>Hi <color=red>y<color=#00000000>ou</color></color></b><color=#00000000> all</color>")]
    [InlineData("a🎉b", 2, "a🎉<color=#00000000>b</color>")]
    [InlineData("ab", 9, "ab")]
    public void ATextThatIsTypedInKeepsItsTags(string words, int visible, string revealed) =>
        Assert.Equal(revealed, TextTags.Reveal(words, visible));

    [Fact]
    public void ATextInSpaceStandsOnItsPlaceInTheSizeOfItsLetters()
    {
        var text = new SceneObject("Flag").Add<WorldText>();
        (text.Text, text.FontSize, text.Alignment) = ("Lv.12", 100, Alignment.LowerCentre);
        var bounds = text.Bounds;
        // A font size of 100 gives a line a little more than one unit high in space.
        Assert.InRange(bounds.Extents.Y * 2, 1.1f, 1.4f);
        // LowerCentre puts the object's place at the middle of the lower edge, so the centre lies
        // half the height above it.
        Assert.Equal((0f, bounds.Extents.Y), (bounds.Centre.X, bounds.Centre.Y));
    }

    /// <summary>Larger letters would take long to draw, smaller ones would be blurred.</summary>
    [Fact]
    public void ATextInSpaceIsAsFineAsTheCameraSeesItEvenWhenItComesCloser()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var text = new SceneObject("Flag").Add<WorldText>();
        (text.Text, text.FontSize) = ("H", 250);
        // The camera comes closer with the same text, so the mesh asked for in the second round
        // needs finer letters than the first.
        foreach (var distance in (float[])[60, 10])
        {
            camera.Owner.LocalPosition = new Vector3(0, 0, -distance);
            var mesh = text.CurrentMesh(camera);
            var (low, high) = (mesh.Vertices.MinBy(corner => corner.Position.Y), mesh.Vertices.MaxBy(corner => corner.Position.Y));
            // The difference in Uv.Y times the height of the texture gives the number of texture
            // rows the letter covers. Abs is needed because the texture may run against the Y of
            // the mesh.
            var pixels = MathF.Abs(high.Uv.Y - low.Uv.Y) * mesh.Parts[0].Texture!.Height;
            var seen = camera.WorldToScreen(high.Position).Y - camera.WorldToScreen(low.Position).Y;
            Assert.InRange(pixels / seen, 0.9f, 2.1f);
        }
    }

    [Fact]
    public void ATextKeepsItsLettersWhenOthersNeedTheirRoom()
    {
        var name = stage.Add<Text>("Name", 400, 80);
        name.Text = "Mill";
        var letter = LetterOf(name);
        // An empty or blank letter would pass the comparison at the end without proving anything.
        Assert.Contains(letter, pixel => pixel != 0);

        var large = stage.Add<Text>("Large", 700, 400);
        large.Text = "ABCDEFGH";
        // A hundred sizes of eight letters, a frame for each, take up much room among the stored
        // letters.
        for (large.FontSize = 150; large.FontSize < 250; large.FontSize++) stage.App.Frames();
        // The mesh is read anew, so the letter may have moved within the texture; its pixels must
        // be the same.
        Assert.Equal(letter, LetterOf(name));
    }

    [Fact]
    public void MarksAmongChineseCharactersHaveAnEvenWidth()
    {
        var text = stage.Add<Text>("Name", 600, 40);

        // The dot adds between a third and a half of a full character. Differences are used so
        // that the characters around it cancel out.
        Assert.InRange(WidthOf("风·车") - WidthOf("风车"), WidthOf("风") / 3, WidthOf("风") / 2);
        // A second "…" adds as much as the first, and the place before or after the character
        // makes no difference.
        Assert.Equal(WidthOf("风…") - WidthOf("风"), WidthOf("风……") - WidthOf("风…"), 1f);
        Assert.Equal(WidthOf("风…"), WidthOf("…风"), 1f);

        float WidthOf(string words)
        {
            text.Text = words;
            return text.PreferredWidth;
        }
    }

    /// <param name="characters">How many full characters the words are wide.</param>
    [Theory]
    [InlineData("风《车", 3)]
    [InlineData("《《风", 2.5f)]
    [InlineData("风》《车", 3.5f)]
    [InlineData("风》》", 2.5f)]
    [InlineData("风》。", 2.5f)]
    [InlineData("风。车", 3)]
    [InlineData("风， 车", 3)]
    public void ChineseMarksThatMeetShareTheirBlankHalf(string words, float characters)
    {
        // At size 100 a full character is 100 units wide. "风》《车" has four, but the two marks share
        // half a character where they meet, which makes 3.5 or 350 units. A mark beside an
        // ordinary character keeps its full width, and the space after the comma adds nothing.
        var text = stage.Add<Text>("Text", 600, 100);
        (text.FontSize, text.Text) = (100, words);
        Assert.Equal(characters * 100, text.PreferredWidth, 3f);
    }

    /// <summary>
    /// These tags have a useless value, a value where none belongs, or no end. Swallowing them
    /// would hide what a player has typed.
    /// </summary>
    [Theory]
    [InlineData("<size=0>a</size>")]
    [InlineData("<size=-5>a</size>")]
    [InlineData("<b=1>a</b>")]
    [InlineData("<color=nocolour>a</color>")]
    [InlineData("<a href=>here</a>")]
    [InlineData("a <b")]
    public void TagsThatSayNothingAreShownAsTyped(string words)
    {
        var text = stage.Add<Text>("Text", 700, 100);
        text.Text = words;
        Assert.Equal([words], text.ShownLines);
    }

    [Fact]
    public void ATabIsASpaceAndACarriageReturnIsNotSeen()
    {
        var text = stage.Add<Text>("Text", 700, 100);
        text.Text = "a\tb\r!";
        Assert.Equal(["a b!"], text.ShownLines);
    }

    [Fact]
    public void HundredsOfTextsThatStayAsTheyAreCostNothing()
    {
        var texts = Enumerable.Range(0, 900).Select(i => stage.Add<Text>("Row" + i, 300, 40)).ToArray();
        foreach (var text in texts) text.Text = "Level " + text.Name;
        // The meshes are built in the first two rounds, so that the measured one finds everything
        // in place.
        Show();
        Show();
        Memory.AssertCostsNone(Show);

        void Show()
        {
            foreach (var text in texts)
            {
                // Setting the size a text already has must not count as a change, or its mesh
                // would be built again.
                text.FontSize = 28;
                text.CurrentMesh();
                _ = text.PreferredHeight;
            }
        }
    }

    [Fact]
    public void ALinkOpensTheBrowserAndOtherWordsLetTouchesThrough()
    {
        var clicks = 0;
        var button = stage.Add<Image>("Button", 600, 100).Owner.Add<Button>();
        button.Clicked.Add(() => clicks++);
        var text = stage.Add<Text>("Terms", 600, 100, button.Owner);
        text.Text = "I have read the <a href=https://brenvale.example/terms.html/>terms</a>";
        // The text is centred on x 360, so its ends lie half its width to either side. Ten units
        // inside the right end is the link, ten inside the left end an ordinary word.
        var half = text.PreferredWidth / 2;
        stage.Hand.Click(new Vector2(360 + half - 10, 640));
        stage.Hand.Click(new Vector2(360 - half + 10, 640));

        var desktop = (HeadlessDesktop)stage.App.Get<Device>().Desktop;
        // The slash before the ">" belongs to the tag and must not end up in the address.
        Assert.Equal(["https://brenvale.example/terms.html"], desktop.Opened.Select(address => address.AbsoluteUri));
        // The touch on the link stays with the text, while the one on the ordinary word reaches
        // the button below.
        Assert.Equal(1, clicks);
    }

    /// <summary>The pixels of the first letter.</summary>
    private static byte[] LetterOf(Text text)
    {
        var mesh = text.CurrentMesh();
        var texture = mesh.Parts[0].Texture!;
        // A mesh must not refer to a texture that has been given up, for example after the letters
        // were stored anew.
        Assert.False(texture.IsDestroyed);
        // The first four corners belong to the first letter. Uv runs from 0 to 1, so the size of
        // the texture turns it into pixels.
        var corners = mesh.Vertices.Take(4).Select(corner => corner.Uv * new Vector2(texture.Width, texture.Height)).ToList();
        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        var pixels = texture.Pixels!;
        var rows = Enumerable.Range((int)min.Y, (int)(max.Y - min.Y));
        // A pixel has four bytes, and the rows lie one after another. In a texture 512 wide, x 10
        // in row 2 starts at byte (2 * 512 + 10) * 4 = 4136.
        return [.. rows.SelectMany(row => pixels.Skip((row * texture.Width + (int)min.X) * 4).Take((int)(max.X - min.X) * 4))];
    }
}
