using Brenvale.ContentBuilder.Levels;
using Brenvale.ContentBuilder.Models.Recipes;
using Brenvale.Engine;
using Row = System.Collections.Generic.Dictionary<string, string>;

namespace Brenvale.ContentBuilder.Tables;

/// <summary>Checks that the rows of levels, cities, kits and themes agree with the recipes and with each other.</summary>
public sealed class LevelRowLinter
{
    private const string Levels = "tables/LevelConfig/Level.csv";
    private const string Cities = "tables/LevelConfig/LevelCity.csv";
    private const string Themes = "tables/LevelConfig/LevelTheme.csv";
    private const string Kits = "tables/LevelKit/LevelKit.csv";
    private const string Tunes = "tables/MusicConfig/LevelMusic.csv";

    private readonly string contentFolder;
    private readonly ICollection<ContentProblem> problems;
    private readonly Dictionary<string, int> numbers;
    private readonly List<Row> levels, cities, kits;

    /// <summary>
    /// The folder must be set before the second statement, because Read uses the field.
    /// </summary>
    private LevelRowLinter(string contentFolder, ICollection<ContentProblem> problems)
    {
        (this.contentFolder, this.problems, numbers) = (contentFolder, problems, LevelFiles.ReadNumbers(contentFolder));
        (levels, cities, kits) = (Read(Levels), Read(Cities), Read(Kits));
    }

    public static void Check(string contentFolder, ICollection<ContentProblem> problems) =>
        new LevelRowLinter(contentFolder, problems).Run();

    /// <summary>
    /// An empty cell gives an empty list, not a list with one empty id.
    /// </summary>
    private static string[] ListOf(Row row, string column) => row[column].Split('_', StringSplitOptions.RemoveEmptyEntries);

    private void Run()
    {
        // A lookup keeps recipes of the same name in different folders apart and answers an
        // unknown name with nothing, so the pattern in the loop below catches both none and
        // several.
        var recipes = LevelFiles.All(contentFolder).ToLookup(file => Path.GetFileNameWithoutExtension(file));
        foreach (var name in recipes.Select(same => same.Key).Except(levels.Select(level => level["NameDes"])))
            problems.Add(new ContentProblem(Levels, 0, "", $"the recipe {name} has no row"));

        foreach (var level in levels)
        {
            if (recipes[level["NameDes"]].ToArray() is [var file]) CheckLevel(level, file);
            else Report(Levels, level, "NameDes", "needs exactly one recipe of this name below content/levels");
        }

        cities.ForEach(CheckCity);
        var themes = Read(Themes);
        // IdArray is compared as a whole, so the theme row must name this kit alone.
        foreach (var kit in kits.Where(kit => !themes.Exists(theme => theme["ThemeType"] == "1" && theme["IdArray"] == kit["Id"])))
            Report(Kits, kit, "Id", $"has no row in {Themes}");
        foreach (var tune in Read(Tunes).Where(tune => !File.Exists(Path.Combine(contentFolder, $"sounds/music/{tune["MusicPath"]}.xml"))))
            Report(Tunes, tune, "MusicPath", "is no score of content/sounds/music");
    }

    private void CheckLevel(Row level, string file)
    {
        if (OpenRecipe(file) is not { } recipe) return;
        // A recipe without stages counts as a single stage made of its own pieces. Two stages with
        // 3 and 4 pieces need a PieceNum of 7.
        var stages = recipe.Children.Where(child => child.Name == "stage").DefaultIfEmpty(recipe)
            .Select(stage => stage.Children.FindAll(child => child.Name == "piece")).ToList();
        Expect(level, "Id", $"{numbers.GetValueOrDefault(level["NameDes"])}");
        Expect(level, "TextureNum", "1");
        Expect(level, "PieceNum", $"{stages.Sum(pieces => pieces.Count)}");

        // Each stage is known by the first letter of its first piece's id. If these ids are A1 and
        // B1, the letters are A;B, and a PackageInfo of A_House;B_Barn fits, while the reverse
        // order does not.
        var letters = string.Join(';', stages.Select(pieces => $"{pieces.FirstOrDefault()?["id"]?.FirstOrDefault()}"));
        if (string.Join(';', level["PackageInfo"].Split(';').Select(group => group.Split('_')[0])) != letters)
            Report(Levels, level, "PackageInfo", $"must name the stages {letters}, each like A_House");

        var isBig = recipe["big"] == "true";
        if (isBig != (level["Type"] == "3")) Report(Levels, level, "Type", "is 3 exactly when the recipe says big=\"true\"");
        if (isBig && level["CameraMovePosBorder"] == "") Report(Levels, level, "CameraMovePosBorder", "a big level needs one");
        if (level["Type"] is "1" or "2" or "3") CheckOwner(level);
    }

    /// <summary>
    /// City holds the id of the owning row, whose table depends on Type: 1 looks in the LevelArray
    /// of cities, 2 in that of kits, 3 in the KitPuzzleName of kits. The owner must list the level
    /// in return.
    /// </summary>
    private void CheckOwner(Row level)
    {
        var (owners, file) = level["Type"] == "1" ? (cities, Cities) : (kits, Kits);
        var column = level["Type"] == "3" ? "KitPuzzleName" : "LevelArray";
        if (!owners.Exists(owner => owner["Id"] == level["City"] && ListOf(owner, column).Contains(level["Id"])))
            Report(Levels, level, "City", $"{column} of row {level["City"]} in {file} must name this level");
    }

    // Ad levels drop out where ads are off, and with no condition left the next city never opens.
    private void CheckCity(Row city)
    {
        var conditions = ListOf(city, "UnlockTheConditions");
        // Only levels that have PlayMode 1 and stand in this city's LevelArray count. With 101 and
        // 102 free, the conditions 101_102 pass, but 101_205 leaves 205 over and is reported.
        var free = levels.Where(level => level["PlayMode"] == "1").Select(level => level["Id"]).Intersect(ListOf(city, "LevelArray"));
        if (conditions.Length == 0 || conditions.Except(free).Any())
            Report(Cities, city, "UnlockTheConditions", "must name free levels of this city, at least one");
    }

    /// <summary>
    /// Compares text, not numbers: 07 does not pass for 7.
    /// </summary>
    private void Expect(Row level, string column, string value)
    {
        if (level[column] != value) Report(Levels, level, column, $"must be {value}, not {level[column]}");
    }

    private void Report(string file, Row row, string column, string message) =>
        problems.Add(new ContentProblem(file, 0, $"row {row["Id"]}, {column}", message));

    // The level builder reports a recipe that can't be read.
    private Markup? OpenRecipe(string file)
    {
        try
        {
            return Cookbook.Open(contentFolder, file);
        }
        catch (RecipeException)
        {
            return null;
        }
    }

    /// <summary>
    /// A missing file gives no rows, so the checks that loop over it find nothing to do.
    /// </summary>
    private List<Row> Read(string file) => CsvFile.ReadByColumn(contentFolder, file);
}
