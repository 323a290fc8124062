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
            var text = stage.Add<Text>("Label", 60, 30, stage.Add<Image>("Button", 100, 60, row.Owner).Owner);
            (text.Text, text.BestFit, text.SmallestSize) = (words, true, 4);
            return text;
        });

        stage.App.Frames(2);
        Assert.Equal(texts[1].ShownSize, texts[0].ShownSize);
        texts[1].Text = "Stop";
        stage.App.Frames(2);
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
        text.Rect!.Width = text.PreferredWidth;
        var oneLine = text.PreferredHeight;
        Assert.Equal([words], text.ShownLines);

        text.Rect.Width = text.PreferredWidth * 0.6f;
        Assert.Equal(oneLine * 2, text.PreferredHeight, 1f);
        text.Text += "\n";
        Assert.Equal(oneLine * 3, text.PreferredHeight, 2f);
    }

    [Theory]
    [InlineData(200, "Play the windmill level", "Play the|windmill level")]
    [InlineData(200, "Play\u00A0the\u00A0windmill now", "Play\u00A0the\u00A0windm|ill now")]
    [InlineData(170, "今天天气真好。开始（新）游戏", "今天天气真|好。开始|（新）游戏")]
    [InlineData(170, "今天天气真好。", "今天天气|真好。")]
    [InlineData(140, "すぐにショップへ", "すぐに|ショップへ")]
    [InlineData(150, "これはモデルです", "これは|モデルです")]
    [InlineData(300, "カギは毎日もらえます。買い足すこともできます。", "カギは毎日|もらえます。買い足す|こともできます。")]
    [InlineData(200, "開催は12月18日まで", "開催は|12月18日まで")]
    [InlineData(170, "获得金币300枚", "获得金币|300枚")]
    [InlineData(200, "게임을 시작하십시오", "게임을|시작하십시오")]
    [InlineData(160, "\u3000\u3000风车", "\u3000\u3000风车")]
    [InlineData(150, "กดปุ่มเพื่อเริ่มเล่น", "กดปุ่มเพื่อ|เริ่มเล่น")]
    [InlineData(120, "Größenänderung", "Größenä|nderung")]
    public void LinesBreakWhereReadersExpectIt(float width, string words, string lines)
    {
        var text = stage.Add<Text>("Text", width, 100);
        (text.Text, text.Alignment) = (words, Alignment.MiddleLeft);
        Assert.Equal(lines, string.Join('|', text.ShownLines));
    }

    [Theory]
    [InlineData("Le moulin est là !", "Le moulin est|là !")]
    [InlineData("Clique sur « ici »", "Clique sur|« ici »")]
    public void MarksBesideASpaceStayWithTheirWord(string words, string lines)
    {
        var text = stage.Add<Text>("Text", 400, 100);
        (text.Text, text.Alignment) = (words, Alignment.MiddleLeft);
        text.Rect!.Width = text.PreferredWidth - 2;
        Assert.Equal(lines, string.Join('|', text.ShownLines));
    }

    [Theory]
    [InlineData("两层贴满金箔，屋顶立着凤凰，锦鲤以为这一切都是为它们建的。", "两层贴满金箔，屋顶立着凤凰，|锦鲤以为这一切都是为它们建的。")]
    [InlineData("What do you like, and what went wrong? We read every word.", "What do you like, and what went wrong?|We read every word.")]
    [InlineData("The last four sails turn above the field of wheat", "The last four sails turn|above the field of wheat")]
    [InlineData("No, the last four sails turn above the field of wheat", "No, the last four sails turn|above the field of wheat")]
    [InlineData("要退出游戏吗？进度已保存。", "要退出游戏吗？进度已保存。")]
    public void CentredLinesBreakAtAPauseOrInTheMiddle(string words, string lines)
    {
        var text = stage.Add<Text>("Text", 580, 100);
        text.Text = words;
        Assert.Equal(lines, string.Join('|', text.ShownLines));
        Assert.Equal(words.Length, text.CountFitting(words));
    }

    [Fact]
    public void BoldWordsAreWiderThanTheSameOnesBesideThem()
    {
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
    public void ACentredLineBreaksAfterAHyphen()
    {
        var text = stage.Add<Text>("Text", 220, 100);
        text.Text = "Posy·Starry-eyed piece";
        Assert.Equal(["Posy·Starry-", "eyed piece"], text.ShownLines);
    }

    [Theory]
    [InlineData("Posy·Starry-eyed piece")]
    [InlineData("Robe Maker · Motor Garage · Riding Tailor")]
    public void NoLineStartsWithAHyphenOrADot(string words)
    {
        var text = stage.Add<Text>("Text", 0, 200);
        text.Text = words;
        for (text.Rect!.Width = 100; text.Rect.Width < 500; text.Rect.Width += 5)
            Assert.DoesNotContain(text.ShownLines, line => line[0] is '-' or '·');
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
        Assert.InRange(best, 9, 59);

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
        Assert.Contains("Congratulations", text.ShownLines);
    }

    [Fact]
    public void ABoxHugsAShortTextAndBreaksALongOne()
    {
        var text = stage.Add<Text>("Text", 300, 60);
        var fit = text.Owner.Add<FitContent>();
        (fit.Axes, fit.MostWidth) = (Axes.Both, 200);
        text.Text = "Play";
        stage.App.Frames();
        var oneLine = text.Rect!.Size;
        Assert.Equal(text.PreferredWidth, oneLine.X);
        text.Text = "Play the windmill level";
        stage.App.Frames();
        Assert.Equal((200, 2), (text.Rect.Width, text.ShownLines.Count()));
        Assert.Equal(oneLine.Y * 2, text.Rect.Height, 1f);
    }

    [Fact]
    public void OnlyWholeCharactersOfANameAreCounted()
    {
        var text = stage.Add<Text>("Name", 100, 40);
        text.Wraps = false;
        text.Text = "Wilhelmina";
        text.Rect!.Width = text.PreferredWidth;
        Assert.Equal(10, text.CountFitting("Wilhelmina"));
        Assert.Equal(10, text.CountFitting("Wilhelmina the Second"));
        Assert.Equal("Wilhelmina", text.Text);

        (text.Wraps, text.Rect.Height) = (true, 80);
        Assert.Equal("Wilhelmina the".Length, text.CountFitting("Wilhelmina the Secondary"));
    }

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

    [Theory]
    [InlineData("<b>Hi <color=red>you</color></b> all", 4,
        "<b>Hi <color=red>y<color=#00000000>ou</color></color></b><color=#00000000> all</color>")]
    [InlineData("a🎉b", 2, "a🎉<color=#00000000>b</color>")]
    [InlineData("ab", 9, "ab")]
    public void ATextThatIsTypedInKeepsItsTags(string words, int visible, string revealed) =>
        Assert.Equal(revealed, TextTags.Reveal(words, visible));

    [Fact]
    public void NoLineMovesWhileATextIsTyped()
    {
        var text = stage.Add<Text>("Text", 260, 200);
        const string words = "<b>Place</b> pieces quickly and without mistakes to win stars.";
        text.Text = words;
        var lines = text.ShownLines.ToList();
        Assert.True(lines.Count > 1);

        Animate.Type(text, words, 1).Ease(Ease.Linear);
        stage.App.Run(0.5f);
        Assert.NotEqual(words, text.Text);
        Assert.Equal(lines, text.ShownLines);
        stage.App.Run(0.6f);
        Assert.Equal(words, text.Text);
    }

    [Fact]
    public void ATextInSpaceStandsOnItsPlaceInTheSizeOfItsLetters()
    {
        var text = new SceneObject("Flag").Add<WorldText>();
        (text.Text, text.FontSize, text.Alignment) = ("Lv.12", 100, Alignment.LowerCentre);
        var bounds = text.Bounds;
        Assert.InRange(bounds.Extents.Y * 2, 1.1f, 1.4f);
        Assert.Equal((0f, bounds.Extents.Y), (bounds.Centre.X, bounds.Centre.Y));
    }

    /// <summary>Larger letters would take long to draw, smaller ones would be blurred.</summary>
    [Fact]
    public void ATextInSpaceIsAsFineAsTheCameraSeesItEvenWhenItComesCloser()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var text = new SceneObject("Flag").Add<WorldText>();
        (text.Text, text.FontSize) = ("H", 250);
        foreach (var distance in (float[])[60, 10])
        {
            camera.Owner.LocalPosition = new Vector3(0, 0, -distance);
            var mesh = text.CurrentMesh(camera);
            var (low, high) = (mesh.Vertices.MinBy(corner => corner.Position.Y), mesh.Vertices.MaxBy(corner => corner.Position.Y));
            var pixels = MathF.Abs(high.Uv.Y - low.Uv.Y) * mesh.Parts[0].Texture!.Height;
            var seen = camera.WorldToScreen(high.Position).Y - camera.WorldToScreen(low.Position).Y;
            Assert.InRange(pixels / seen, 0.9f, 2.1f);
        }
    }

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
    [InlineData(0, -1)]
    [InlineData(-100, 1)]
    public void AnArabicNameStaysBesideItsPictureWhenAValueFollowsInItsLine(float lineOfValue, int side)
    {
        stage.App.Get<FontBook>().Language = "ar";
        var text = stage.Add<Text>("Name", 400, 40);
        (text.Text, text.Alignment) = ("بترا", Alignment.MiddleLeft);
        stage.Add<Text>("Value", 100, 40).Rect!.AnchoredPosition = new Vector2(250, lineOfValue);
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
    public void ATextKeepsItsLettersWhenOthersNeedTheirRoom()
    {
        var name = stage.Add<Text>("Name", 400, 80);
        name.Text = "Mill";
        var letter = LetterOf(name);
        Assert.Contains(letter, pixel => pixel != 0);

        var large = stage.Add<Text>("Large", 700, 400);
        large.Text = "ABCDEFGH";
        for (large.FontSize = 150; large.FontSize < 250; large.FontSize++) stage.App.Frames();
        Assert.Equal(letter, LetterOf(name));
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

    [Fact]
    public void TheShadowFallsBelowTheLettersAndGrowsWithThem()
    {
        var text = stage.Add<Text>("Text", 300, 100);
        (text.Text, text.FontSize) = ("H", 50);
        var plain = Lowest();
        text.Outline = new TextOutline { Width = 2 };
        Assert.Equal(plain - 8, Lowest(), 1f);
        text.FontSize = 25;
        text.Outline = null;
        plain = Lowest();
        text.Outline = new TextOutline { Width = 2 };
        Assert.Equal(plain - 4, Lowest(), 1f);

        float Lowest() => text.CurrentMesh().Vertices.Min(corner => corner.Position.Y);
    }

    [Fact]
    public void TransparentLettersHaveNoEdgeOrShadow()
    {
        var text = stage.Add<Text>("Text", 300, 100);
        (text.Text, text.Outline) = ("<color=#00000000>H 🎉</color>", new TextOutline { Width = 2 });
        Assert.All(text.CurrentMesh().Vertices, corner => Assert.Equal(0, corner.Color.A));
    }

    [Fact]
    public void TheEdgeAndTheShadowFadeWithTheirText()
    {
        var text = stage.Add<Text>("Text", 300, 100);
        (text.Text, text.Outline, text.Alpha) = ("H", new TextOutline { Width = 4 }, 0.5f);
        Assert.Equal([0.5f, 0.5f, 0.5f], text.CurrentMesh().Vertices.Chunk(4).Select(glyph => glyph[0].Color.A));
    }

    [Fact]
    public void FontsHaveTheLettersOfEveryLanguageAndPlayerNames()
    {
        const string samples = "Ñandú çà Œuvre ßüö Ёжик щука Ğışık 风车櫻龍鑫喆 ヴァイオリン 뷁 กำลังใจ مكافأة پی 🎉❤️😀 ★ ①《》「」…—™€¥";
        var fonts = stage.App.Get<FontBook>();
        Assert.Equal("", fonts.FindMissing(samples));
        Assert.Equal("", fonts.FindMissing(samples, "Title"));
    }

    [Fact]
    public void MarksAmongChineseCharactersHaveAnEvenWidth()
    {
        var text = stage.Add<Text>("Name", 600, 40);

        Assert.InRange(WidthOf("风·车") - WidthOf("风车"), WidthOf("风") / 3, WidthOf("风") / 2);
        Assert.Equal(WidthOf("风…") - WidthOf("风"), WidthOf("风……") - WidthOf("风…"), 1f);

        float WidthOf(string words)
        {
            text.Text = words;
            return text.PreferredWidth;
        }
    }

    [Fact]
    public void HundredsOfTextsThatStayAsTheyAreCostNothing()
    {
        var texts = Enumerable.Range(0, 900).Select(i => stage.Add<Text>("Row" + i, 300, 40)).ToArray();
        foreach (var text in texts) text.Text = "Level " + text.Name;
        Show();
        Show();
        Memory.AssertCostsNone(Show);

        void Show()
        {
            foreach (var text in texts)
            {
                text.FontSize = 28;
                text.CurrentMesh();
                _ = text.PreferredHeight;
            }
        }
    }

    [Fact]
    public void ADamagedFontIsNamedAndTheOthersGoOn()
    {
        var content = Directory.CreateTempSubdirectory("fonts-").FullName;
        Directory.CreateDirectory(content + "/fonts");
        File.WriteAllText(content + "/fonts/broken.ttf", "no font");
        File.WriteAllText(content + "/fonts/fonts.xml",
            "<fonts><face name='A' file='broken.ttf'/><family name='Body' regular='A'/></fonts>");
        using (var app = new App(new AppOptions { ContentFolder = content }))
        {
            var text = new SceneObject("Text").Add<Text>();
            text.Text = "Hello";
            Assert.True(text.PreferredHeight > 0);
            Assert.Single(app.Log.Lines, line => line.Level == LogLevel.Error && line.Text.Contains("broken.ttf"));
        }

        Directory.Delete(content, true);
        stage.App.MakeCurrent();
    }

    [Fact]
    public void ALinkOpensTheBrowserAndOtherWordsLetTouchesThrough()
    {
        var clicks = 0;
        var button = stage.Add<Image>("Button", 600, 100).Owner.Add<Button>();
        button.Clicked.Add(() => clicks++);
        var text = stage.Add<Text>("Terms", 600, 100, button.Owner);
        text.Text = "I have read the <a href=https://brenvale.example/terms.html/>terms</a>";
        var half = text.PreferredWidth / 2;
        stage.Hand.Click(new Vector2(360 + half - 10, 640));
        stage.Hand.Click(new Vector2(360 - half + 10, 640));

        var desktop = (HeadlessDesktop)stage.App.Get<Device>().Desktop;
        Assert.Equal(["https://brenvale.example/terms.html"], desktop.Opened.Select(address => address.AbsoluteUri));
        Assert.Equal(1, clicks);
    }

    /// <summary>The pixels of the first letter.</summary>
    private static byte[] LetterOf(Text text)
    {
        var mesh = text.CurrentMesh();
        var texture = mesh.Parts[0].Texture!;
        var corners = mesh.Vertices.Take(4).Select(corner => corner.Uv * new Vector2(texture.Width, texture.Height)).ToList();
        var (min, max) = (corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
        var pixels = texture.Pixels!;
        var rows = Enumerable.Range((int)min.Y, (int)(max.Y - min.Y));
        return [.. rows.SelectMany(row => pixels.Skip((row * texture.Width + (int)min.X) * 4).Take((int)(max.X - min.X) * 4))];
    }
}
