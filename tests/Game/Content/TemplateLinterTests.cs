/*
 * Checks the template linter on a content folder in which nearly every file holds a deliberate
 * mistake, and the description of the component types that templates can name. Lint copies the
 * content to a second folder, runs TemplateCheck on both and returns the problems as sorted lines,
 * which the test compares as a whole. The nested Sign serves both tests: a template uses it
 * without its caption, and Declarations describes it.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentChecker;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Content;

public sealed class TemplateLinterTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("lint-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void MistakesAreFoundInTheFilesAsTheyAreWritten()
    {
        Write("texts/en.csv", "id,text\n41,Yes\n");
        Write("pictures/Common/star.svg", "<svg/>");
        Write("theme/theme.xml", "<theme><colors ink='#00'/></theme>");
        // The file exists, so the reference to it in shop.xml is fine and only its missing shader
        // is reported.
        Write("data/Mat/Ghost.xml", "<material/>");
        // The part is used twice in shop.xml, yet its unknown click method must be reported once,
        // in the part's own file.
        Write("templates/Parts/Caption.xml", "<part text=''><text text='{text}' click='OnCaption'/></part>");
        Write("templates/UI/shop.xml", """
            <panel>
              <use part="Caption" text="#41"/>
              <use part="Caption"
                   text="#42"/>
              <image material="Mat/Ghost"/>
              <image material="Mat/Lost"/>
              <Sign/>
              <button sound="gong"/>
            </panel>
            """);
        Assert.Equal(
            [
                "data/Mat/Ghost.xml(1): a material should name its shader",
                "templates/Parts/Caption.xml(1): click=\"OnCaption\": no component from text up to shop has this method",
                "templates/UI/shop.xml(0): a control makes the sound \"gong\", which is not in content/sounds/Effect",
                "templates/UI/shop.xml(1): Sign.Caption needs an object of this id with a Text",
                "templates/UI/shop.xml(4): there is no text #42",
                "templates/UI/shop.xml(6): material=\"Mat/Lost\" should be the path of a Material",
                "theme/theme.xml(1): ink=\"#00\" should be a colour such as #2E8B57 or an earlier colour's name",
            ],
            Lint());
    }

    [Fact]
    public void OnlyDeclarationsThatTemplatesCanNameCauseANewCheck()
    {
        var sign = Declarations.Describe([typeof(Sign)]);
        // The test class is no component, so adding it must leave the description unchanged.
        Assert.Equal(sign, Declarations.Describe([typeof(Sign), typeof(TemplateLinterTests)]));
        Assert.Contains("Caption", sign);
        Assert.Contains("OnPrivateClick", sign);
    }

    /// <summary>Its code counts on a caption and can do without a picture.</summary>
    public sealed class Sign : Component
    {
        /// <summary>
        /// Whether the field is nullable decides: shop.xml supplies neither field, but only Caption
        /// is reported as needed.
        /// </summary>
        public Text Caption = null!;
        public Image? Picture;

        private void OnPrivateClick() => Caption.Text = "";
    }

    private IEnumerable<string> Lint()
    {
        var output = Path.Combine(folder, "built");
        List<ContentProblem> problems = [];
        // The copy lies beside the content folder and not inside it, so it cannot take in itself.
        PlainFiles.Copy(Path.Combine(folder, "content"), output);
        TemplateCheck.Run(Path.Combine(folder, "content"), output, problems);
        return problems.Select(problem => $"{problem.File}({problem.Line}): {problem.Message}").Order(StringComparer.Ordinal);
    }

    private void Write(string file, string text)
    {
        var path = Path.Combine(folder, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
