/*
 * Shows the bonus line of a level for several sets of shares and compares both of its texts, the
 * names of the best properties and the reason. The component is built by hand with its three
 * parts, on a stage that is made anew for each case.
 */
using Brenvale.Engine;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.SecondWorld;

public sealed class FittingCharactersTests : IDisposable
{
    private readonly PanelStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <param name="shares">What the level counts of culture, history, science and so on, in percent.</param>
    [Theory]
    [InlineData(new[] { 100, 150, 100, 100 }, "History", TextId.FitsAndCountsMore)]
    [InlineData(new[] { 150, 150, 150, 100 }, "Culture, History, Science", TextId.FitsAndCountsMore)]
    [InlineData(new[] { 120, 120, 120 }, "Culture, History, Science", TextId.OnlyTheseFit)]
    [InlineData(new[] { 100, 100, 100, 100, 100, 100 }, "every property", TextId.AllFitAlike)]
    public void UpToThreeBestPropertiesAreNamed(int[] shares, string names, int reason)
    {
        var fitting = new SceneObject("Fitting").Add<FittingCharacters>();
        (fitting.Picture, fitting.Best, fitting.Reason) = (Add<Image>(), Add<Text>(), Add<Text>());

        // Properties count from 1 but Index from 0, hence the shift: in the first case the 150 at
        // index 1 becomes property 2, History.
        fitting.Show(shares.Index().ToDictionary(share => share.Index + 1, share => share.Item));

        Assert.Equal(($"Bonus here: {names}", Texts.Get(reason)), (fitting.Best.Text, fitting.Reason.Text));
    }

    private static T Add<T>()
        where T : Component, new() => new SceneObject("Part").Add<T>();
}
