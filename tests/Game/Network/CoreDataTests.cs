/*
 * Checks how CoreData.Read sums up a save given as JSON text. Each row's result is turned into one
 * line of text, with "none" for null and "new" for a save without data.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Network;

public sealed class CoreDataTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Some rules the rows hold: an empty name gives way to the user id, tips count as 1 when
    /// missing, and "[3, 5]" means 5 levels, not two. Coins that are no number or too large for an
    /// int spoil the whole save, as does text that is not a JSON object.
    /// </summary>
    [Theory]
    [InlineData("{}", "new")]
    [InlineData("""{"playerNameKey":"Ada","bren_coin":"70","levelComplete":"[3, 5]","roleCount":[1,2]}""",
        "Ada 70 coins 1 tips 2 roles 5 levels")]
    [InlineData("""{"playerNameKey":"","userId":"7","TipsNum":"4"}""", "7 0 coins 4 tips 0 roles 0 levels")]
    [InlineData("""{"playerNameKey":"Bob","WindmillFinishStatus":"1","Japan1FinishStatus":"0","AchiBabyControlStateKey":"3"}""",
        "Bob 0 coins 1 tips 3 roles 1 levels")]
    [InlineData("""{"playerNameKey":"[Ada]"}""", "[Ada] 0 coins 1 tips 0 roles 0 levels")]
    [InlineData("""{"playerNameKey":"[]"}""", "[] 0 coins 1 tips 0 roles 0 levels")]
    [InlineData("""{"bren_coin":"many"}""", "none")]
    [InlineData("""{"bren_coin":"99999999999"}""", "none")]
    [InlineData("[]", "none")]
    [InlineData("<html>", "none")]
    public void ASaveIsSummedUp(string save, string expected) => Assert.Equal(expected, CoreData.Read(save) switch
    {
        null => "none",
        { IsNewData: true } => "new",
        var data => $"{data.PlayerNameKey} {data.Bren_coin} coins {data.TipsNum} tips "
            + $"{data.RoleCount} roles {data.LevelCompleteCount} levels",
    });
}
