/*
 * Checks that U2Encrypt restores a text with the key that wrote it, and how it fails otherwise.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class EncryptTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void TextsComeBackWithTheSameKeyOnly()
    {
        // No key is set yet, which gives null instead of an exception.
        Assert.Null(U2Encrypt.AESEncrypt("secret"));
        SetKey("a key of 20 letters.", "an initial text longer than sixteen");
        foreach (var text in new[] { "", "secret", "秘密 🦊" }) Assert.Equal(text, U2Encrypt.AESDecrypt(U2Encrypt.AESEncrypt(text)!));
        // Padding turns an empty text into one block of 16 bytes, or 24 letters of Base64.
        Assert.Equal(24, U2Encrypt.AESEncrypt("")!.Length);

        var written = U2Encrypt.AESEncrypt("secret")!;
        Assert.Null(U2Encrypt.AESDecrypt("AAAA"));
        Assert.Throws<FormatException>(() => U2Encrypt.AESDecrypt("no Base64!"));
        SetKey("another key", "an initial text longer than sixteen");
        // Null or any other text will do, as a wrong key can yield either.
        Assert.NotEqual("secret", U2Encrypt.AESDecrypt(written));
    }

    private void SetKey(string key, string start)
    {
        app.Get<Settings>().Set("DataSafeKey", key);
        app.Get<Settings>().Set("DataSafeIV", start);
    }
}
