/*
 * Checks that overlapping canvases are drawn by their order and that a click reaches the one in
 * sight. Floors are 100 apart but 160 high, and the order falls from 204 for Floor1 to 201 for
 * Floor4, so a lower floor covers the bottom 60 units of the next and leaves its middle free.
 */
namespace Brenvale.Engine.Tests.Ui;

public sealed class TowerTests
{
    [Fact]
    public void LowerFloorsOverlapHigherOnesAndEachIsTappedWhereItIsSeen()
    {
        const int total = 4;
        using var stage = new Stage();
        var taps = new List<string>();
        for (var i = 1; i <= total; i++) AddFloor("Floor" + i, -400 + i * 100, 201 + total - i);
        AddFloor("Roof", 100, 200);
        Assert.Equal("Roof Floor4 Floor3 Floor2 Floor1", stage.Seen);

        // Each floor is 160 high, so its upper part is hidden behind nothing and its lower part behind the next one down.
        foreach (var name in (string[])["Roof", "Floor4", "Floor3", "Floor2", "Floor1"]) stage.Hand.Click(name);
        Assert.Equal(["Roof", "Floor4", "Floor3", "Floor2", "Floor1"], taps);

        // Order 520 and a height of 1000 put the panel over the whole tower, so the click must
        // fail and name what is in the way.
        AddFloor("Panel", 0, 520, 1000);
        var error = Assert.Throws<InvalidOperationException>(() => stage.Hand.Click("Roof"));
        Assert.Equal("Canvas/Roof is covered by Canvas/Panel.", error.Message);

        void AddFloor(string name, float y, int order, float height = 160)
        {
            var floor = stage.Add<Image>(name, 0, y, 500, height).Owner;
            floor.Add<Canvas>().Order = order;
            floor.Add<Button>().Clicked.Add(() => taps.Add(name));
        }
    }
}
