using System.Globalization;

namespace Brenvale.Server;

/// <summary>
/// Takes one feature's tables from the version before to <paramref name="Version"/>. Each is a file in the feature's folder, named
/// like <c>Arena.2.sql</c>. A step that was released is never edited: saved games have already taken it.
/// </summary>
internal sealed record SchemaStep(string Feature, int Version, string Sql)
{
    private const string First = "Core";

    /// <summary>The steps that the server is built with.</summary>
    public static IEnumerable<SchemaStep> All => typeof(SchemaStep).Assembly.GetManifestResourceNames()
        .Where(name => name.EndsWith(".sql", StringComparison.Ordinal))
        .Select(Read);

    /// <summary>Runs the steps that the database has not taken yet: all of them or, when one fails, none.</summary>
    public static void Migrate(Database data, IEnumerable<SchemaStep> steps)
    {
        using var transaction = data.Begin();
        data.RunScript("CREATE TABLE IF NOT EXISTS schema_versions (feature TEXT PRIMARY KEY, version INTEGER NOT NULL) STRICT");
        var features = steps.GroupBy(step => step.Feature).OrderBy(own => own.Key != First).ThenBy(own => own.Key, StringComparer.Ordinal);
        foreach (var feature in features) Migrate(data, feature.Key, [.. feature.OrderBy(step => step.Version)]);
        transaction.Commit();
    }

    private static void Migrate(Database data, string feature, SchemaStep[] steps)
    {
        if (!steps.Select(step => step.Version).SequenceEqual(Enumerable.Range(1, steps.Length)))
            throw new InvalidOperationException($"The schema steps of {feature} must be numbered from 1 without gaps.");

        var version = data.Value<int>($"SELECT version FROM schema_versions WHERE feature = {feature}");
        if (version > steps.Length) throw new NewerDataException(feature);
        foreach (var step in steps[version..])
        {
            data.RunScript(step.Sql);
            data.Change($"INSERT OR REPLACE INTO schema_versions (feature, version) VALUES ({feature}, {step.Version})");
        }
    }

    private static SchemaStep Read(string name)
    {
        if (name.Split('.') is not [var feature, var number, _] || !int.TryParse(number, CultureInfo.InvariantCulture, out var version))
            throw new InvalidOperationException($"{name} must be named like Feature.1.sql.");

        using var text = new StreamReader(typeof(SchemaStep).Assembly.GetManifestResourceStream(name)!);
        return new SchemaStep(feature, version, text.ReadToEnd());
    }
}
