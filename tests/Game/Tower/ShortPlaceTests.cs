/*
 * Checks the short form in which a rank list shows large places, with and without a factor from
 * the server's settings.
 */
using Brenvale.Game.Tests.Ui;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Tests.Tower;

public sealed class ShortPlaceTests
{
    [Fact]
    public void APlaceFarDownTheListIsRounded()
    {
        using var stage = new PanelStage();
        // The values sit on both sides of each limit: 998 is the last exact place, 10_000 still
        // reads "999+", and everything tested above 300_000 reads "1M+".
        int[] places = [1, 998, 999, 10_000, 10_001, 100_000, 100_001, 200_000, 200_001, 300_000, 300_001];
        Assert.Equal(
            ["1", "998", "999+", "999+", "10K+", "10K+", "100K+", "100K+", "200K+", "200K+", "1M+"],
            places.Select(TowerRankListPanel.ShortPlace));
    }

    /// <summary>
    /// Place 5000 is not multiplied. With factor 10, 5001 becomes 50_010 and reads "10K+"; with
    /// factor 0 it reads "999+", as it would without a factor.
    /// </summary>
    [Theory]
    [InlineData(10, "10K+")]
    [InlineData(0, "999+")]
    public void TheServerCanMultiplyPlacesBeyondFiveThousand(int factor, string shown)
    {
        using var stage = new PanelStage();
        const int RankFactor = 2;
        CommonConfigManager.Instance.OnReply(new() { Data = [new() { id = RankFactor, value = factor }] });
        Assert.Equal(["999+", shown], new[] { 5000, 5001 }.Select(TowerRankListPanel.ShortPlace));
    }
}
