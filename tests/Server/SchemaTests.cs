/*
 * Runs schema steps against a real database file that is closed and opened again, as between two
 * releases, and checks which steps have taken effect.
 */
using Microsoft.Data.Sqlite;

namespace Brenvale.Server.Tests;

public sealed class SchemaTests : ServerTest
{
    private static readonly SchemaStep Create = new("Sample", 1, "CREATE TABLE sample (score INTEGER); INSERT INTO sample VALUES (7)");
    private static readonly SchemaStep Extend = new("Sample", 2, "ALTER TABLE sample ADD COLUMN bonus INTEGER NOT NULL DEFAULT 3");

    [Fact]
    public void AnUpdateTakesOnlyTheNewStepsAndAFailedOneChangesNothing()
    {
        using (var released = Database.Open(Folder, Log.Enqueue)) SchemaStep.Migrate(released, [Create]);

        using var data = Database.Open(Folder, Log.Enqueue);
        Assert.Throws<SqliteException>(() => SchemaStep.Migrate(data, [Create, Extend, new("Sample", 3, "nonsense")]));
        // Succeeds only if the failed run took back its second step, since adding the column twice
        // would throw. The list is out of order on purpose, and the one row gives 7 + 3 = 10.
        SchemaStep.Migrate(data, [Extend, Create]);
        Assert.Equal(10, data.Value<int>($"SELECT sum(score + bonus) FROM sample"));
        Assert.Throws<NewerDataException>(() => SchemaStep.Migrate(data, [Create]));
    }
}
