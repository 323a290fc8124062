namespace Brenvale.TableGenerator.Schema;

/// <summary>Where the texts of a table come from: a folder below content/, and the code of a language.</summary>
public sealed class TextSource(string folder, string language)
{
    public string Folder { get; } = folder;

    public string Language { get; } = language;
}
