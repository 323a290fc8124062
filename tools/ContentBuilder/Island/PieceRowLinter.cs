/*
 * Compares recipes and table rows in both directions, one table at a time, and adds a problem for
 * each mismatch. Only tables that belong to the kind of at least one given recipe are read.
 */
using Brenvale.ContentBuilder.Tables;

namespace Brenvale.ContentBuilder.Island;

/// <summary>Checks that every row names a recipe of its kind, and every recipe has a row.</summary>
internal static class PieceRowLinter
{
    private const string FloorType = "1";

    public static void Check(string contentFolder, IReadOnlyCollection<PieceRecipe> recipes, ICollection<ContentProblem> problems)
    {
        foreach (var table in recipes.GroupBy(recipe => recipe.Kind.Table))
        {
            var rows = CsvFile.ReadByColumn(contentFolder, table.Key);
            // Recipes of one table need different names, even in different folders, since a
            // repeated key throws.
            var kinds = table.ToDictionary(recipe => recipe.Name, recipe => recipe.Kind);
            // Kinds that share a table also share its column, so any recipe of the group will do.
            var column = table.First().Kind.Column;
            foreach (var row in rows.Where(row => !kinds.TryGetValue(row[column], out var kind) || !Fits(row, kind)))
            {
                var place = $"row {row["Id"]}, {column}";
                problems.Add(new ContentProblem(table.Key, 0, place, "needs a recipe of its kind below content/island"));
            }

            foreach (var name in kinds.Keys.Except(rows.Select(row => row[column])))
                problems.Add(new ContentProblem(table.Key, 0, "", $"the recipe {name} has no row"));
        }
    }

    /// <summary>
    /// Floors and houses share a table: a row of type 1 fits only a floor, any other type only a
    /// house. Rows of other tables pass without a look at FurnitureType.
    /// </summary>
    private static bool Fits(Dictionary<string, string> row, PieceKind kind) =>
        kind.Table != PieceKind.Floor.Table || row["FurnitureType"] == FloorType == (kind == PieceKind.Floor);
}
