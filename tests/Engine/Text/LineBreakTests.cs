/*
 * Checks where texts break into lines: between words, within scripts that write without spaces,
 * beside marks, and at the pauses of centred texts. The tests give a text a width and look at
 * ShownLines, often joined with "|" to compare them with one string. A space at which a line
 * breaks does not appear in the shown lines.
 */
namespace Brenvale.Engine.Tests.Texts;

public sealed class LineBreakTests : IDisposable
{
    private readonly ContentStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Two cases need a second look. Spaces that do not break leave no place between the words, so
    /// the line is cut inside "windmill". A full stop may not start a line, so "好" moves down with
    /// its "。" although it would have fitted above.
    /// </summary>
    [Theory]
    [InlineData(200, "Play the windmill level", "Play the|windmill level")]
    [InlineData(200, "Play\u00A0the\u00A0windmill now", "Play\u00A0the\u00A0windm|ill now")]
    [InlineData(170, "今天天气真好。开始（新）游戏", "今天天气真|好。开始|（新）游戏")]
    [InlineData(170, "今天天气真好。", "今天天气|真好。")]
    [InlineData(140, "すぐにショップへ", "すぐに|ショップへ")]
    [InlineData(150, "これはモデルです", "これは|モデルです")]
    [InlineData(300, "カギは毎日もらえます。買い足すこともできます。", "カギは毎日|もらえます。買い足す|こともできます。")]
    [InlineData(200, "開催は12月18日まで", "開催は|12月18日まで")]
    [InlineData(290, "だいすきな「モデル」をえらぶ", "だいすきな|「モデル」をえらぶ")]
    [InlineData(150, "きょうはお城へいく", "きょうは|お城へいく")]
    [InlineData(185, "みちをせんどうする", "みちを|せんどうする")]
    [InlineData(200, "獲得コイン300枚", "獲得コイン|300枚")]
    [InlineData(170, "获得金币300枚", "获得金币|300枚")]
    [InlineData(200, "게임을 시작하십시오", "게임을|시작하십시오")]
    [InlineData(160, "\u3000\u3000风车", "\u3000\u3000风车")]
    [InlineData(150, "กดปุ่มเพื่อเริ่มเล่น", "กดปุ่มเพื่อ|เริ่มเล่น")]
    [InlineData(120, "Größenänderung", "Größenä|nderung")]
    public void LinesBreakWhereReadersExpectIt(float width, string words, string lines)
    {
        // The text is aligned to the left because centred ones follow other rules, which have
        // their own test below.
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
        // Two units less than the full width force one break. At the last space it would leave the
        // mark alone on the second line, so the word before it has to come along.
        text.Rect!.Width = text.PreferredWidth - 2;
        Assert.Equal(lines, string.Join('|', text.ShownLines));
    }

    /// <summary>
    /// A break at a pause wins even if the lines differ in length. Without a pause the lines are
    /// balanced, and "No," is too short to stand alone, so its comma is passed over. The last text
    /// fits into one line and is not broken at its question mark.
    /// </summary>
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
        // Breaking early must not make the text count as too long: it still fits the box as a
        // whole.
        Assert.Equal(words.Length, text.CountFitting(words));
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
        // Widths from 100 to 495 in steps of 5 move the break through the words, so that it comes
        // close to the marks again and again.
        for (text.Rect!.Width = 100; text.Rect.Width < 500; text.Rect.Width += 5)
            Assert.DoesNotContain(text.ShownLines, line => line[0] is '-' or '·');
    }

    [Fact]
    public void NoLineMovesWhileATextIsTyped()
    {
        var text = stage.Add<Text>("Text", 260, 200);
        const string words = "<b>Place</b> pieces quickly and without mistakes to win stars.";
        text.Text = words;
        var lines = text.ShownLines.ToList();
        Assert.True(lines.Count > 1);

        // Linear typing over one second leaves about half of the text visible after 0.5 seconds.
        // The lines must already be those of the whole text, or a word would jump down while it is
        // being typed.
        Animate.Type(text, words, 1).Ease(Ease.Linear);
        stage.App.Run(0.5f);
        // This makes sure that the typing is still under way, since the comparison of the lines
        // would prove nothing otherwise.
        Assert.NotEqual(words, text.Text);
        Assert.Equal(lines, text.ShownLines);
        // 1.1 seconds have now passed in total, so the typing is over and the text is back to its
        // plain words.
        stage.App.Run(0.6f);
        Assert.Equal(words, text.Text);
    }
}
