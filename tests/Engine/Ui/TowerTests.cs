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

    [Fact]
    public void TheHandSaysWhyItCannotTouch()
    {
        using var stage = new Stage();
        var dialog = stage.Add<Image>("Dialog", width: 300, height: 300);
        var button = stage.Add<Image>("YesBtn", below: dialog.Owner);
        stage.Add<Image>("FarBtn", 2000);

        Assert.Equal("There is no NoBtn.", Try("NoBtn"));
        Assert.Contains("Canvas/FarBtn is out of sight", Try("FarBtn"));
        Assert.Null(Try("Dialog/YesBtn"));
        dialog.Owner.SetActive(false);
        Assert.Equal("Canvas/Dialog/YesBtn is not active: Dialog is switched off.", Try("YesBtn"));
        dialog.Owner.SetActive(true);
        button.TakesHits = false;
        Assert.Equal("Canvas/Dialog/YesBtn is covered by Canvas/Dialog.", Try("YesBtn"));

        string? Try(string name) => Record.Exception(() => stage.Hand.Click(name))?.Message;
    }
}
