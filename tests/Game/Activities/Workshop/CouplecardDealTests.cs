using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Activities;

/// <summary>How many pairs of each card are dealt, as the tables write them.</summary>
public sealed class CouplecardDealTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("1_2,2_1", "1×2 2×1")]
    [InlineData("1_2,2_1,1_3", "1×5 2×1")]
    [InlineData("1_0,2,2_1_1,99999_4,x_3,2_1", "2×1")]
    public void PairsOfACardAddUpAndThoseThatCannotBeReadAreLeftOut(string text, string pairs) =>
        Assert.Equal(pairs, string.Join(' ', CouplecardDeal.Read(text).Select(pair => $"{pair.Key}×{pair.Value}")));
}
