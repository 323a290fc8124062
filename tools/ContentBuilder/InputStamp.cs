using System.Security.Cryptography;
using System.Text;

namespace Brenvale.ContentBuilder;

/// <summary>Remembers what a step of the build was made of, so that it is skipped until an input changes.</summary>
public sealed class InputStamp
{
    private readonly string place;
    private readonly string firstLine;
    private readonly string[] inputs;

    /// <param name="place">The file that keeps the stamp.</param>
    /// <param name="code">Which code makes the results: one of <see cref="MakerCode"/>.</param>
    /// <param name="inputs">All files that the results depend on; those that are missing may come later.</param>
    /// <param name="choice">What else decides about them.</param>
    public InputStamp(string place, string code, IEnumerable<string> inputs, string choice = "")
    {
        (this.place, firstLine, this.inputs) = (place, code + choice, [.. inputs.Order(StringComparer.Ordinal)]);
        Key = ComputeKey();
    }

    /// <summary>The same on every machine for the same inputs.</summary>
    public string Key { get; }

    public bool IsCurrent => File.Exists(place) && File.ReadAllText(place) == Key;

    /// <summary>To be called before results are overwritten: should that fail half-way, they must not pass for current ones.</summary>
    public void Forget() => File.Delete(place);

    /// <summary>False when an input was edited since the stamp was made: nobody knows which version the results show.</summary>
    public bool TrySave()
    {
        if (ComputeKey() != Key) return false;
        File.WriteAllText(place, Key);
        return true;
    }

    private static string HashOf(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    private static string HashOfFile(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexString(SHA256.HashData(file));
    }

    private string ComputeKey()
    {
        var lines = inputs.Where(File.Exists).Select(path => $"{Path.GetFileName(path)} {HashOfFile(path)}");
        return HashOf(Encoding.UTF8.GetBytes(string.Join('\n', lines.Prepend(firstLine))));
    }
}
