using System.Security.Cryptography;
using System.Text;

namespace Brenvale.ContentBuilder;

/// <summary>Remembers what a step of the build was made of, so that it is skipped until an input changes.</summary>
public sealed class InputStamp
{
    /// <param name="file">Where the stamp lies, beside the step's results.</param>
    /// <param name="code">Which code makes the results: one of <see cref="MakerCode"/>.</param>
    /// <param name="inputs">All files that the results depend on.</param>
    /// <param name="choice">What else decides about them.</param>
    public InputStamp(string file, string code, IEnumerable<string> inputs, string choice = "")
    {
        Place = file;
        var lines = inputs.Order(StringComparer.Ordinal).Select(path => $"{Path.GetFileName(path)} {HashOfFile(path)}");
        Key = HashOf(Encoding.UTF8.GetBytes(string.Join('\n', lines.Prepend(code + choice))));
    }

    public string Place { get; }

    /// <summary>The same on every machine for the same inputs.</summary>
    public string Key { get; }

    public bool IsCurrent => File.Exists(Place) && File.ReadAllText(Place) == Key;

    /// <summary>To be called before results are overwritten: should that fail half-way, they must not pass for current ones.</summary>
    public void Forget()
    {
        if (File.Exists(Place)) File.Delete(Place);
    }

    public void Save() => File.WriteAllText(Place, Key);

    private static string HashOf(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes));

    private static string HashOfFile(string path)
    {
        using var file = File.OpenRead(path);
        return Convert.ToHexString(SHA256.HashData(file));
    }
}
