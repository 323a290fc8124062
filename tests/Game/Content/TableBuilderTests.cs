/*
 * Runs TableBuilder over a small content folder and checks the problems it reports and the table
 * files it writes. The constructor lays down a schema, its tables and the texts; a test then
 * overwrites some of these files, calls Build, and reads either Errors or the files under
 * out/ExcelData. xUnit makes a new instance for each case, so cases share neither folder nor
 * problem list. Within one test, though, the problems of several builds pile up in the same list.
 */
using Brenvale.ContentBuilder;
using Brenvale.ContentBuilder.Tables;

namespace Brenvale.Game.Tests.Content;

/// <summary>Builds small content folders of their own.</summary>
public sealed class TableBuilderTests : IDisposable
{
    /// <summary>
    /// Target=Type/1&gt;kit ties Target to a kit's Id only in rows of Type 1: the cells 1,1,99 are
    /// refused, while 1,2,99 pass. A reward is a pair such as 7_1, whose first part must be the Id
    /// of a kit and whose second must be a number. The short name kit appears as Kits_Kit in
    /// messages.
    /// </summary>
    private const string Schema = """
        short kit   Kits_Kit
        short text  Texts_english
        language english en
        language French fr
        language Traditional zh-Hant
        texts Texts texts: One text.
        table Kits_Kit: One kit.
            Id Name=text Price:float Opens:date
        table Goals_Goal: One goal.
            Id Type Target=Type/1>kit Rewards:string=!(kit_int)*, Hints:string=int*|
        table Goals_Old unserved like Goals_Goal: One old goal.
        """;

    private readonly string folder = Directory.CreateTempSubdirectory("tables-").FullName;
    private readonly List<ContentProblem> problems = [];

    public TableBuilderTests()
    {
        Write("tables/schema.txt", Schema);
        // Goals in the cases below refer to this row as kit 7, and its Name is the id of text 1,
        // so changing either number breaks other tests.
        Write("tables/Kits/Kit.csv", "Id,Name,Price,Opens\n7,1,0.5,2024-05-01 00:00:00\n");
        Write("tables/Goals/Goal.csv", "Id,Type,Target,Rewards,Hints\n");
        Write("tables/Goals/Old.csv", "Id,Type,Target,Rewards,Hints\n");
        // Text 3 puts doubled quotes, a comma and a line break into one quoted cell, and French
        // lacks it.
        Write("texts/en.csv", "id,text\n1,Castle\n3,\"Say \"\"hi\"\",\nplease\"\n");
        Write("texts/fr.csv", "id,text\n1,Château\n");
    }

    private string Output => Path.Combine(folder, "out");

    public void Dispose() => Directory.Delete(folder, true);

    [Theory]
    [InlineData("1,1,7,\"7_1,7_30\",1|x|2", null)]
    [InlineData("1,2,99,-1,", null)]
    [InlineData("1,1,99,,", "Goal.csv(2): error CONTENT: Target: Kits_Kit has no row 99")]
    [InlineData("1,1,7,\"7_1,8_2\",", "Goal.csv(2): error CONTENT: Rewards: Kits_Kit has no row 8")]
    [InlineData("1,1,7,7_many,", "Goal.csv(2): error CONTENT: Rewards: 'many' is no number")]
    [InlineData("1,1,7,7,", "Goal.csv(2): error CONTENT: Rewards: '7' has not 2 parts with '_' between them")]
    [InlineData("one,1,7,,", "Goal.csv(2): error CONTENT: Id: 'one' is no whole number")]
    [InlineData("1,1,7,\n", "Goal.csv(2): error CONTENT: the row has 4 cells, not 5")]
    [InlineData("1,1,7,,\n\n1,1,7,,", "Goal.csv(4): error CONTENT: Id: an earlier row has 1 too")]
    [InlineData("1,1,7,\"7_1,", "Goal.csv(1): error CONTENT: the quote that opens in the row of line 2 is never closed")]
    public void AWrongCellIsNamedWithFileRowAndColumn(string row, string? expected)
    {
        Write("tables/Goals/Goal.csv", "Id,Type,Target,Rewards,Hints\n" + row);
        Build();
        // The whole list is compared, so one mistake must give exactly one error and no errors
        // that follow from it.
        Assert.Equal(expected is null ? [] : ["content/tables/Goals/" + expected], Errors());
        // The output folder is new for each case, so a file found here can only come from this
        // build; a table with an error must leave none.
        Assert.Equal(expected is null, File.Exists(FileOf("Goals_Goal")));
    }

    [Theory]
    [InlineData("tables/Kits/Kit.csv", "Id,Name,Cost,Opens\n", "Kit.csv(1): error CONTENT: the first row must be Id,Name,Price,Opens")]
    [InlineData("tables/Kits/Kit.csv", "Id,Name,Price,Opens\n7,1,,tomorrow", "Opens: 'tomorrow' is no date")]
    [InlineData("tables/schema.txt", "table Kits_Kit: One kit.\n    Id Name=cake", "Kits_Kit.Name: there is no table cake")]
    [InlineData("tables/schema.txt", "table Kits_Kit: One kit.\n    Id Name:cake", "schema.txt(2): error CONTENT: 'cake' is no type")]
    public void AWrongHeaderDateOrSchemaStopsTheBuild(string file, string content, string expected)
    {
        Write(file, content);
        Build();
        // One matching error is enough, because a schema cut down to one table can bring further
        // errors with it.
        Assert.Contains(Errors(), error => error.Contains(expected));
    }

    [Fact]
    public void ALanguageTakesWhatItLacksFromEnglishAndTheBuilderListsWhatSomethingRefersTo()
    {
        // The kit's Name refers to text 1 and the template below to text 3, but nothing refers to
        // text 2. French has only text 1, so the gap must count 3 and leave out 2.
        Write("texts/en.csv", "id,text\n1,Castle\n2,Nowhere\n3,\"Say \"\"hi\"\",\nplease\"\n");
        Write("templates/Greeting.xml", "<text text=\"#3\"/>");
        Build();
        Assert.Empty(Errors());
        Assert.Contains("1 texts are not translated: 3", Assert.Single(problems).ToString());

        var french = System.Text.Encoding.UTF8.GetString(File.ReadAllBytes(FileOf("Texts_French")));
        Assert.Contains("Château", french);
        // The English text fills the French gap, with its doubled quotes read as single ones and
        // its line break kept.
        Assert.Contains("Say \"hi\",\nplease", french);
        Assert.Equal(3, File.ReadAllBytes(FileOf("Texts_French"))[3]);
    }

    /// <summary>
    /// The same character 发 must become 發 by itself but 髮 within 头发, so the longer entry of the
    /// word list has to win over the single characters. Characters without an entry, and the
    /// placeholder, stay as they are. The comma is a full-width one and does not split the CSV
    /// cell.
    /// </summary>
    [Theory]
    [InlineData("发光的头发，{0} 面粉", "發光的頭髮，{0} 麵粉")]
    [InlineData("风", "風")]
    public void TraditionalChineseIsConvertedFromSimplified(string simplified, string traditional)
    {
        Write("texts/zh-Hans.csv", $"id,text\n1,{simplified}\n3,b\n");
        Write("texts/traditional/words.txt", "发 發\n风 風\n头 頭\n头发 頭髮\n面粉 麵粉\n");
        Build();
        Assert.Contains(traditional, System.Text.Encoding.UTF8.GetString(File.ReadAllBytes(FileOf("Texts_Traditional"))));
    }

    [Fact]
    public void OnlyChangedTablesAreWrittenAgain()
    {
        Build();
        // The old time serves as a mark: a file that still has it after the next build was not
        // written again.
        foreach (var file in Directory.GetFiles(Path.Combine(Output, "ExcelData"), "*.bytes"))
            File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch);
        Build();
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(FileOf("Kits_Kit")));

        // No goal has a row here, so nothing refers to kit 7 and it can give way to 8 without an
        // error.
        Write("tables/Kits/Kit.csv", "Id,Name,Price,Opens\n8,1,2,2024-05-01 00:00:00\n");
        Build();
        Assert.NotEqual(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(FileOf("Kits_Kit")));
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(FileOf("Texts_French")));
    }

    private void Build() => TableBuilder.Build(folder, Output, problems);

    /// <summary>
    /// Gaps, such as missing translations, are left out here; a test that wants them reads problems
    /// itself.
    /// </summary>
    private IEnumerable<string> Errors() => problems.Where(problem => !problem.IsGap).Select(problem => problem.ToString());

    private string FileOf(string table) => Path.Combine(Output, "ExcelData", table + ".bytes");

    private void Write(string file, string content)
    {
        var path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, content);
    }
}
