/*
 * Reads each public table property of LocalModelManager by reflection, so a table added there is
 * covered without a change here. The log must stay empty, since a damaged file is reported there
 * and not thrown.
 */
using System.Reflection;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.ConfigTables;

/// <summary>Reads the game's own tables as the content builder wrote them.</summary>
public sealed class BuiltTablesTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => app.Dispose();

    [Fact]
    public void EveryTableOfTheRegistryCanBeRead()
    {
        var tables = typeof(LocalModelManager).GetProperties(BindingFlags.Public | BindingFlags.Instance);
        foreach (var table in tables) Assert.NotNull(table.GetValue(LocalModelManager.Instance));

        // Without a property the loop above would pass unnoticed.
        Assert.NotEmpty(tables);
        Assert.Empty(app.Log.Lines);
    }
}
