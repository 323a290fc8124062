/*
 * Checks how command line words become DesktopOptions, and that a mistake is reported in Error
 * instead of thrown. Valid lines are compared through the helper Read, which lists just the
 * properties that differ from a fresh DesktopOptions. An option that is set to its usual value
 * therefore doesn't appear in the expected text.
 */
using Brenvale.Desktop;

namespace Brenvale.Game.Tests.Framework;

public sealed class DesktopOptionsTests
{
    /// <summary>
    /// The last row shows which defaults are zero: notch and days vanish from the result, while
    /// After=0 remains because its default is another value. The expected order is that of the
    /// properties, not that of the words.
    /// </summary>
    [Theory]
    [InlineData("--size 720x1280 --notch 40 --seed 7", "Width=720 Height=1280 HasSize=True Notch=40 Seed=7")]
    [InlineData("--player rich --open StorePanel --after 2.5 --capture shop.png", "Player=Rich Open=StorePanel Capture=shop.png After=2.5")]
    [InlineData("--level Windmill --days -3 --script -", "Level=Windmill Script=- Days=-3")]
    [InlineData("--content here --data there --show Gallery --headless", "Show=Gallery Content=here Data=there IsHeadless=True")]
    [InlineData("--server https://play.example/ --account ana --channel tornel", "Server=https://play.example/ Account=ana Channel=tornel")]
    [InlineData("--help --debug", "IsDebug=True WantsHelp=True")]
    [InlineData("--notch 0 --after 0 --days 0", "After=0")]
    public void EachOptionHasItsPlace(string words, string options) => Assert.Equal(options, Read(words));

    /// <summary>
    /// Besides unreadable values the rows hold readable ones that are refused: a height of 9000, a
    /// notch of -1, 3651 days, a number that names no panel, and http instead of https. A missing
    /// value counts too, as in "--headless --data". With two mistakes in a line, the earlier one is
    /// named.
    /// </summary>
    [Theory]
    [InlineData("--size 720", "--size")]
    [InlineData("--size 0x10", "--size")]
    [InlineData("--size widex10", "--size")]
    [InlineData("--size 10xhigh --what now", "--size")]
    [InlineData("--notch deep", "--notch")]
    [InlineData("--level Nowhere", "--level")]
    [InlineData("--days many", "--days")]
    [InlineData("--after lunch", "--after")]
    [InlineData("--server here", "--server")]
    [InlineData("--size 720x9000", "--size")]
    [InlineData("--notch -1", "--notch")]
    [InlineData("--player Nobody", "--player")]
    [InlineData("--open 99999", "--open")]
    [InlineData("--script nowhere.txt", "--script")]
    [InlineData("--seed x", "--seed")]
    [InlineData("--days 3651", "--days")]
    [InlineData("--after -1", "--after")]
    [InlineData("--server http://play.example/", "--server")]
    [InlineData("--headless --data", "--data")]
    [InlineData("--what now", "--what")]
    public void TheFirstMistakeIsNamed(string words, string option) =>
        Assert.Equal($"Cannot understand {option}.", DesktopOptions.Read(words.Split(' ')).Error);

    /// <summary>A prepared player would take the place of the one who plays there.</summary>
    [Fact]
    public void APreparedPlayerNeedsAFolderOfItsOwn()
    {
        var folder = Directory.CreateTempSubdirectory("options-").FullName;
        Assert.Null(DesktopOptions.Read(["--player", "Rich", "--data", folder]).Error);
        Assert.NotNull(DesktopOptions.Read(["--player", "Rich", "--server", "https://play.example/"]).Error);
        // An empty file is enough: its presence marks the folder as used, and nothing needs to be
        // read from it. The same folder is still accepted without a prepared player.
        File.WriteAllText(Path.Combine(folder, "player.db"), "");
        Assert.NotNull(DesktopOptions.Read(["--player", "Rich", "--data", folder]).Error);
        Assert.Null(DesktopOptions.Read(["--data", folder]).Error);
        Directory.Delete(folder, true);
    }

    /// <summary>Tells what differs from the usual.</summary>
    private static string Read(string words)
    {
        var (read, usual) = (DesktopOptions.Read(words.Split(' ')), new DesktopOptions());
        // Found by reflection, so a new property is compared without a change here. The static
        // Equals also copes with options that are null.
        var changed = typeof(DesktopOptions).GetProperties().Where(option => !Equals(option.GetValue(read), option.GetValue(usual)));
        // The invariant culture keeps the point in 2.5 on machines that write a comma.
        return string.Join(' ', changed.Select(option => FormattableString.Invariant($"{option.Name}={option.GetValue(read)}")));
    }
}
