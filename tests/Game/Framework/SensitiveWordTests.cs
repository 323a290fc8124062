/*
 * Checks the word filter against lists written to a temporary folder, which serves as the content
 * folder of the App. Filter writes a list, loads it into the shared manager and returns that
 * manager.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class SensitiveWordTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("words-").FullName;
    private readonly App app;

    public SensitiveWordTests() => app = new App(new AppOptions { ContentFolder = folder });

    public void Dispose()
    {
        app.Dispose();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// The digits are the places of forbidden letters. The longest word wins, with a shorter one as
    /// fallback. A try that fails goes on at the letter that broke it: abd fails at c in abcd, so
    /// cd is found at 2 and 3, but bc in abc is passed over.
    /// </summary>
    [Theory]
    [InlineData("ab abc", "xabcy", "123")]
    [InlineData("ab abd", "abc", "01")]
    [InlineData("abd bc", "abc", "")]
    [InlineData("abd cd", "abcd", "23")]
    [InlineData("ab cd", "abcd", "0123")]
    [InlineData("ab", "AB", "")]
    [InlineData("aa", "aaaa", "0123")]
    public void WordsAreFoundFromLeftToRight(string words, string text, string places) =>
        Assert.Equal(places, string.Concat(Filter(words).CheckWord(text)!));

    [Fact]
    public void ForbiddenLettersAreCovered()
    {
        var (filter, text) = (Filter("bad"), "a bad day");
        Assert.True(filter.IsContainSensitiveWord(text));
        // False means that a word was found and covered, so the second call returns true.
        Assert.False(filter.CheckSensitiveWord(ref text, '*'));
        Assert.Equal("a *** day", text);
        Assert.True(filter.CheckSensitiveWord(ref text, '*'));
        Assert.False(filter.IsContainSensitiveWord(null));
    }

    [Fact]
    public void WithoutAListNothingIsForbidden()
    {
        SensitiveWordManager.Instance.Init();
        Assert.Null(SensitiveWordManager.Instance.CheckWord("bad"));
        Assert.Single(app.Log.Lines);
        Assert.False(Filter("").IsContainSensitiveWord("bad"));
    }

    private SensitiveWordManager Filter(string words)
    {
        File.WriteAllText(Path.Combine(folder, "list.txt"), "\r\n" + words.Replace(" ", "\r\n\n") + "\n");
        SensitiveWordManager.Instance.LoadData("list");
        return SensitiveWordManager.Instance;
    }
}
