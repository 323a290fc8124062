/*
 * Checks TextLinter on sets of texts in a temporary folder. Each test goes through Expect, which
 * writes the English texts, the Chinese ones and the notes on where texts are shown, runs the
 * linter and demands either no problem or exactly one that contains the expected words. What
 * Expect does not write, such as emblems or the marks of TranslationAge, a test must set up
 * itself.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Texts;

namespace Brenvale.Game.Tests.Content;

/// <summary>Checks small sets of texts, each with at most one mistake.</summary>
public sealed class TextLinterTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("texts-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>
    /// English text 2 has the placeholder {0} and a b element, which a translation must match; text
    /// 5 is plain. A language may leave texts out: the rows without text 2 bring no problem for it.
    /// In the case with two kinds of escapes, the doubled backslashes put the escapes themselves
    /// into the cell, not a space and a line break.
    /// </summary>
    [Theory]
    [InlineData("2,{0} 枚<b>金币</b>", null)]
    [InlineData("2,金币", "zh-Hans.csv(2): error CONTENT: text: the English text has other placeholders")]
    [InlineData("2,{0} 枚{金币", "text: a brace outside a placeholder")]
    [InlineData("2,{0} <b>金币", "text: <b> has no partner")]
    [InlineData("2,{0} <b><i>金币</b></i>", "text: </b> has no partner")]
    [InlineData("2,{0}\\u0020枚\\n金币", "text: only one kind of")]
    [InlineData("5,是\n5,好", "zh-Hans.csv(3): error CONTENT: id: an earlier row has 5 too")]
    [InlineData("5,", "text: the text is empty")]
    [InlineData("6,好", "id: there is no English text 6")]
    public void AMistakeInALanguageIsNamedWithItsRow(string rows, string? expected) => Expect(expected, rows, "2,Ui,a\n5,Ui,b\n");

    [Fact]
    public void ATranslationIsNamedWhenItsEnglishTextHasChanged()
    {
        Expect(null, "5,是", "2,Ui,a\n5,Ui,b\n");
        // Mark needs the files that the first Expect wrote. The second Expect writes the same
        // words again and must stay quiet, so only a changed English text makes a translation old,
        // not a newer file.
        TranslationAge.Mark(folder, "zh-Hans");
        Expect(null, "5,是", "2,Ui,a\n5,Ui,b\n");
        Expect("zh-Hans.csv(1): to do: 1 texts are older than their English ones: 5", "5,是", "2,Ui,a\n5,Ui,b\n", yes: "Of course");
    }

    [Fact]
    public void ATextWithoutANoteIsNamed() =>
        Expect("en.csv(3): error CONTENT: id: where.csv does not tell where text 5 is shown", "5,是", "2,Ui,a\n");

    [Theory]
    [InlineData("", "where.csv(2): error CONTENT: note: the text of a dialog needs an emblem")]
    [InlineData("2,star\n", null)]
    [InlineData("2,sun\n", "emblems.csv(2): error CONTENT: emblem: templates/Parts/DialogEmblem.xml has no look 'sun'")]
    public void ADialogsTextNeedsAnEmblem(string emblems, string? expected)
    {
        var parts = Directory.CreateDirectory(Path.Combine(folder, "templates", "Parts")).FullName;
        // The names of the looks in this part are the emblems that emblems.csv may use.
        File.WriteAllText(Path.Combine(parts, "DialogEmblem.xml"), "<look name=\"star\"/>");
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "texts")).FullName, "emblems.csv"),
            "id,emblem\n" + emblems);
        // Only text 2 needs an emblem. The note of text 5 has the word dialog too, but not as a
        // label of its own before a colon, and passes without one.
        Expect(expected, "5,是", "2,Ui,garden: dialog: a\n5,Ui,unlock dialog: b\n");
    }

    private void Expect(string? expected, string chinese, string notes, string yes = "Yes")
    {
        var texts = Directory.CreateDirectory(Path.Combine(folder, "texts")).FullName;
        // The doubled braces give a plain {0} in the file; only yes is filled in.
        File.WriteAllText(Path.Combine(texts, "en.csv"), $"id,text\n2,{{0}} <b>coins</b>\n5,{yes}\n");
        File.WriteAllText(Path.Combine(texts, "zh-Hans.csv"), "id,text\n" + chinese);
        File.WriteAllText(Path.Combine(texts, "where.csv"), "id,folder,note\n" + notes);

        List<ContentProblem> problems = [];
        TextLinter.Check(folder, problems);
        // A second problem fails the test even if the expected one is there, so a case must hold
        // one mistake only.
        if (expected is null) Assert.Empty(problems);
        else Assert.Contains(expected, Assert.Single(problems).ToString());
    }
}
