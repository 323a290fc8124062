using System.Security.Cryptography;
using System.Text;

namespace Brenvale.ContentBuilder;

/// <summary>Remembers the files that a step of the build has read, so that it can rest until one of them changes.</summary>
public sealed class InputStamp
{
    private readonly string file;
    private readonly string content;

    /// <param name="file">Where the stamp lies, beside the step's results.</param>
    /// <param name="inputs">All files that the results depend on.</param>
    /// <param name="choice">What else decides about them.</param>
    public InputStamp(string file, IEnumerable<string> inputs, string choice = "")
    {
        this.file = file;
        var builder = typeof(InputStamp).Module.ModuleVersionId;
        var lines = inputs.Order(StringComparer.Ordinal).Select(path => new FileInfo(path))
            .Select(input => $"{input.FullName} {input.Length} {input.LastWriteTimeUtc.Ticks}");
        content = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', lines.Prepend($"{builder}{choice}")))));
    }

    public bool IsCurrent => File.Exists(file) && File.ReadAllText(file) == content;

    public void Save() => File.WriteAllText(file, content);
}
